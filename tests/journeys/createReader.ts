import { errors, type Locator, type Page } from 'playwright-core';

/** Milliseconds. The app takes a sooner tap for the second of a double one, if anything has come up in that place. */
const READING = 700;
const SAME_PLACE = 50;
/** For notices, which may go by themselves. */
const PATIENCE = 2000;

const ifGone = (error: unknown): undefined => {
  if (error instanceof errors.TimeoutError) return undefined;
  throw error;
};

interface Place {
  x: number;
  y: number;
}

const isSamePlace = (one: Place, other: Place): boolean => Math.hypot(one.x - other.x, one.y - other.y) < SAME_PLACE;

const placeOf = async (target: Locator, timeout?: number): Promise<Place | undefined> => {
  const box = await target.boundingBox({ timeout });
  return box ? { x: box.x + box.width / 2, y: box.y + box.height / 2 } : undefined;
};

/**
 * Whoever taps again in the place where they have just tapped reads first what stands there now. `settle` ends when the
 * last tap has done its work, which takes a while on a busy machine.
 */
export const createReader = (settle: () => Promise<void>) => {
  const nowhere: Place = { x: -SAME_PLACE, y: -SAME_PLACE };
  let last = nowhere;
  /** Where the tap goes that is on its way. */
  let aim = nowhere;
  const read = async (page: Page): Promise<void> => {
    await settle();
    await page.waitForTimeout(READING);
  };

  return {
    /** The app begins anew: it knows of no earlier tap. */
    forget: (): void => {
      last = aim = nowhere;
    },
    readFirst: async (target: Locator): Promise<Locator> => {
      const place = await placeOf(target);
      if (!place) return target;
      if (isSamePlace(place, last)) await read(target.page());
      last = aim = place;
      return target;
    },
    /** Closes what has come up before a tap that is on its way. */
    dismiss: async (button: Locator): Promise<void> => {
      const place = await placeOf(button, PATIENCE).catch(ifGone);
      if (!place) return;
      await button.click({ timeout: PATIENCE }).catch(ifGone);
      last = place;
      if (isSamePlace(place, aim)) await read(button.page());
    },
  };
};
