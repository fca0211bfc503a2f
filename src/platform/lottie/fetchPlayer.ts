import type { LottiePlayer } from 'lottie-web';
import { whenIdle } from '../idle';

const LONGEST_WAIT = 1000;

let fetching: Promise<LottiePlayer> | undefined;

/**
 * Fetches the browser's player once nothing more urgent is left to do; a still placeholder is shown until then. After a
 * failure the next animation tries again.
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
