import { enterFeed, median, tapGoods, withPage, withServer } from './server.mjs';
import { timeTap } from './timeTap.mjs';

const ROUNDS = 7;
/** Frames: the one being drawn during the release, and the next. */
const LIMIT = 2;

/** Finds the end of the card's title, outside the feed. */
const PAGE = { within: '[dir=auto]:not([data-testid=waterfall] *)', words: /\S+$/ };

/** The time until a tapped card's page is shown with its picture and title, while the rest loads. */
export const tapToGoods = ({ app }) =>
  withServer(app, (address) =>
    withPage(address, async (page) => {
      await enterFeed(page);
      const taps = [];
      for (let round = 0; round <= ROUNDS; round += 1) {
        taps.push(await timeTap(page, () => tapGoods(page), PAGE));
        await page.goBack();
        await page.waitForTimeout(800);
        await page.mouse.wheel(0, 300);
        await page.waitForTimeout(400);
      }
      // The first tap also loads the page's code.
      const later = taps.slice(1);
      const frames = median(later.map((tap) => tap.frames));
      return [
        {
          what: 'A tapped card stands as a page',
          figure: `in frame ${frames}, after ${median(later.map(({ time }) => time)).toFixed(0)} ms`,
          beside: `at the latest in frame ${LIMIT}; the first of all took ${taps[0].time.toFixed(0)} ms`,
          isKept: frames <= LIMIT,
        },
      ];
    }),
  );
