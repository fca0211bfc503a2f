import { delayPromise } from './delayPromise';

/** The server may still be at it when its answer is given up: it is asked once more after each of these milliseconds. */
const PAUSES = [1000, 2000];

/** Looks for what a call whose answer was lost was to bring about, until all of it is there. */
export const lookFor = async <Found>(
  find: () => Promise<Found>,
  isWhole: (found: Found) => boolean = Boolean,
): Promise<Found> => {
  let found = await find();
  for (const pause of PAUSES) {
    if (isWhole(found)) break;
    await delayPromise(pause);
    found = await find();
  }
  return found;
};
