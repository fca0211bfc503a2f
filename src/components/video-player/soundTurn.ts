/** A video that wants to be heard. */
interface Voice {
  /** Another one is heard now, or this one is again. */
  onTurn: (isHeard: boolean) => void;
}

/** The last is heard. */
let voices: Voice[] = [];

/**
 * One sound at a time: the video started last is heard, and one that had to stop for it goes on afterwards. The result
 * ends the video's wish to be heard.
 */
export const takeSoundTurn = (voice: Voice): (() => void) => {
  voices.at(-1)?.onTurn(false);
  voices.push(voice);
  voice.onTurn(true);
  return () => {
    const wasHeard = voices.at(-1) === voice;
    voices = voices.filter((other) => other !== voice);
    if (wasHeard) voices.at(-1)?.onTurn(true);
  };
};
