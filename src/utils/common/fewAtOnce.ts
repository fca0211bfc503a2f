const AT_ONCE = 5;

/**
 * Does the work for each of many things, five at a time. Requests that are all sent at once wait for each other, and
 * the last ones run out of time before they begin.
 */
export const fewAtOnce = async <Thing>(
  things: readonly Thing[],
  work: (thing: Thing, place: number) => Promise<unknown>,
): Promise<void> => {
  let next = 0;
  const workOn = async (): Promise<void> => {
    while (next < things.length) {
      const place = next;
      next += 1;
      await work(things[place] as Thing, place);
    }
  };
  await Promise.all(Array.from({ length: AT_ONCE }, workOn));
};
