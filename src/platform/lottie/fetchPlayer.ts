import type { LottiePlayer } from 'lottie-web';

let fetching: Promise<LottiePlayer> | undefined;

/** The browser's player comes after the first page. A failed fetch is tried again by the next animation. */
export const fetchPlayer = (): Promise<LottiePlayer> => {
  fetching ??= import('lottie-web/build/player/lottie_light')
    .then((module) => module.default)
    .catch((error: unknown) => {
      fetching = undefined;
      throw error;
    });
  return fetching;
};
