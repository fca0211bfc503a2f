import type { LottiePlayer } from 'lottie-web';
import { whenIdle } from '../idle';

const LONGEST_WAIT = 1000;

let fetching: Promise<LottiePlayer> | undefined;

/**
 * The browser's player comes when nothing more urgent is to be done; a still sign stands in for it. A failed fetch is
 * tried again by the next animation.
 */
export const fetchPlayer = (): Promise<LottiePlayer> => {
  fetching ??= whenIdle(LONGEST_WAIT)
    .then(() => import('lottie-web/build/player/lottie_light'))
    .then((module) => module.default)
    .catch((error: unknown) => {
      fetching = undefined;
      throw error;
    });
  return fetching;
};
