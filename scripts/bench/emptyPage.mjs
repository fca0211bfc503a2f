import { withCheapPhone } from './cheapPhone.mjs';
import { withServer } from './server.mjs';
import { FINGER, timeTap } from './timeTap.mjs';

const PAGE = { within: 'body', words: 'Empty page' };
/** In a row: they are quick, and a machine that is busy for a moment slows only some of them. */
const TAPS = 3;

/**
 * Runs `work` with a function that opens an empty page on a second cheap phone, and returns the times. It is the app's
 * navigator that opens it, by the app's movement: no page can take less.
 */
export const besideEmptyPage = (yardstick, work) =>
  withServer(yardstick, (address) =>
    withCheapPhone(
      address,
      (page) => page.getByText('Tavo').waitFor(),
      (page) =>
        work(async () => {
          const times = [];
          for (let tap = 0; tap < TAPS; tap += 1) {
            times.push((await timeTap(page, () => page.getByText('Tavo').click(FINGER), PAGE)).painted);
            await page.waitForTimeout(500);
            await page.getByText('Empty page').click();
            await page.waitForTimeout(500);
          }
          return times;
        }),
    ),
  );
