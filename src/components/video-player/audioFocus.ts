/** A video that plays with sound. */
interface AudioSource {
  /** It has lost the audio focus to another one, or has it back. */
  onFocusChange: (isHeard: boolean) => void;
}

/** The last one has the focus. */
let sources: AudioSource[] = [];

/**
 * One video plays with sound at a time: the one started last. The one before resumes afterwards. The returned function
 * gives up the focus.
 */
export const requestAudioFocus = (source: AudioSource): (() => void) => {
  sources.at(-1)?.onFocusChange(false);
  sources.push(source);
  source.onFocusChange(true);
  return () => {
    const hadFocus = sources.at(-1) === source;
    sources = sources.filter((other) => other !== source);
    if (hadFocus) sources.at(-1)?.onFocusChange(true);
  };
};
