import { errors, type Locator, type Page } from 'playwright-core';

/** Milliseconds. The app ignores a second tap in the same place within this time, if something new has opened there. */
const DOUBLE_TAP_TIME = 700;
const SAME_PLACE = 50;
/** For notices, which may go by themselves. */
const NOTICE_TIMEOUT = 2000;

const ignoreTimeout = (error: unknown): undefined => {
  if (error instanceof errors.TimeoutError) return undefined;
  throw error;
};

interface Point {
  x: number;
  y: number;
}

const isSamePlace = (one: Point, other: Point): boolean => Math.hypot(one.x - other.x, one.y - other.y) < SAME_PLACE;

const placeOf = async (target: Locator, timeout?: number): Promise<Point | undefined> => {
  const box = await target.boundingBox({ timeout });
  return box ? { x: box.x + box.width / 2, y: box.y + box.height / 2 } : undefined;
};

/**
 * Whoever taps again in the place where they have just tapped reads first what stands there now. `waitUntilIdle` ends when the
 * last tap has done its work, which takes a while on a busy machine.
 */
export const createTapGuard = (waitUntilIdle: () => Promise<void>) => {
  const nowhere: Point = { x: -SAME_PLACE, y: -SAME_PLACE };
  let last = nowhere;
  /** Where the tap goes that is on its way. */
  let aim = nowhere;
  const read = async (page: Page): Promise<void> => {
    await waitUntilIdle();
    await page.waitForTimeout(DOUBLE_TAP_TIME);
  };

  return {
    /** After a reload the app knows of no earlier tap. */
    reset: (): void => {
      last = aim = nowhere;
    },
    waitBeforeTap: async (target: Locator): Promise<Locator> => {
      const place = await placeOf(target);
      if (!place) return target;
      if (isSamePlace(place, last)) await read(target.page());
      last = aim = place;
      return target;
    },
    /** Closes what has come up before a tap that is on its way. */
    dismiss: async (button: Locator): Promise<void> => {
      const place = await placeOf(button, NOTICE_TIMEOUT).catch(ignoreTimeout);
      if (!place) return;
      await button.click({ timeout: NOTICE_TIMEOUT }).catch(ignoreTimeout);
      last = place;
      if (isSamePlace(place, aim)) await read(button.page());
    },
  };
};
