import type { Locator } from 'playwright-core';

/** Milliseconds. The app takes a sooner tap for the second of a double one, if anything has come up in that place. */
const READING = 700;
const SAME_PLACE = 50;

/** Whoever taps again in the place where they have just tapped reads first what stands there now. */
export const createReader = () => {
  let last = { x: 0, y: 0 };
  return async (target: Locator): Promise<Locator> => {
    const box = await target.boundingBox();
    if (!box) return target;
    const place = { x: box.x + box.width / 2, y: box.y + box.height / 2 };
    if (Math.hypot(place.x - last.x, place.y - last.y) < SAME_PLACE) await target.page().waitForTimeout(READING);
    last = place;
    return target;
  };
};
