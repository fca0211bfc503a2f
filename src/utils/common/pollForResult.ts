import { delayPromise } from './delayPromise';

/** The server may still be at it when its answer is given up: it is asked once more after each of these milliseconds. */
const PAUSES = [1000, 2000];

/**
 * Looks for what a call whose answer was lost was to bring about, until all of it is there. The line may be gone for a
 * moment longer: only where the last look fails, too, nobody knows.
 */
export const pollForResult = async <Found>(
  find: () => Promise<Found>,
  isComplete: (found: Found) => boolean = Boolean,
): Promise<Found> => {
  for (const pause of PAUSES) {
    const found = await find().then(
      (answer) => ({ answer }),
      () => undefined,
    );
    if (found && isComplete(found.answer)) return found.answer;
    await delayPromise(pause);
  }
  return find();
};
