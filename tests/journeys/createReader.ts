import { errors, type Locator } from 'playwright-core';

/** Milliseconds. The app takes a sooner tap for the second of a double one, if anything has come up in that place. */
const READING = 700;
const SAME_PLACE = 50;
/** For notices, which may go by themselves. */
const PATIENCE = 2000;

interface Place {
  x: number;
  y: number;
}

const isSamePlace = (one: Place, other: Place): boolean => Math.hypot(one.x - other.x, one.y - other.y) < SAME_PLACE;

const placeOf = async (target: Locator, timeout?: number): Promise<Place | undefined> => {
  const box = await target.boundingBox({ timeout });
  return box ? { x: box.x + box.width / 2, y: box.y + box.height / 2 } : undefined;
};

/** Whoever taps again in the place where they have just tapped reads first what stands there now. */
export const createReader = () => {
  let last: Place = { x: 0, y: 0 };
  /** Where the tap goes that is on its way. */
  let aim = last;

  return {
    readFirst: async (target: Locator): Promise<Locator> => {
      const place = await placeOf(target);
      if (!place) return target;
      if (isSamePlace(place, last)) await target.page().waitForTimeout(READING);
      last = aim = place;
      return target;
    },
    /** Closes what has come up before a tap that is on its way. */
    dismiss: async (button: Locator): Promise<void> => {
      try {
        const place = await placeOf(button, PATIENCE);
        await button.click({ timeout: PATIENCE });
        if (!place) return;
        last = place;
        if (isSamePlace(place, aim)) await button.page().waitForTimeout(READING);
      } catch (error) {
        if (!(error instanceof errors.TimeoutError)) throw error;
      }
    },
  };
};
