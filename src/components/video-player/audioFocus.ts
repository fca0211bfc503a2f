/** A video that wants to be heard. */
interface AudioSource {
  /** Another one is heard now, or this one is again. */
  onFocusChange: (isHeard: boolean) => void;
}

/** The last is heard. */
let sources: AudioSource[] = [];

/**
 * One sound at a time: the video started last is heard, and one that had to stop for it goes on afterwards. The result
 * ends the video's wish to be heard.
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
