/** A video that plays with sound. */
interface AudioSource {
  /** Another source has taken the audio focus, or this one has it again. */
  onFocusChange: (isHeard: boolean) => void;
}

/** The last source has the focus. */
let sources: AudioSource[] = [];

/**
 * Only one video plays with sound: the one started last. When it ends, the previous one resumes. The returned function
 * releases the focus.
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
