import { delayPromise } from './delayPromise';

/** Milliseconds between the attempts: the server may still be working after the request has timed out. */
const PAUSES = [1000, 2000];

/**
 * Checks repeatedly for the result of a request whose answer was lost, until it is complete. Fails only if the last
 * attempt fails, since the connection may be down for a moment longer.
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
