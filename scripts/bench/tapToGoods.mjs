import { enterFeed, median, tapGoods, withPage, withServer } from './server.mjs';

const ROUNDS = 7;
/** The frame that is being drawn while the finger leaves the card, and the next. */
const LIMIT = 2;

/** Counts the frames between the next tap and the tapped title on a page of its own. */
const watchNextTap = () => {
  const titles = () =>
    [...document.querySelectorAll('[dir=auto]')].filter((text) => !text.closest('[data-testid=waterfall]'));
  globalThis.tapped = new Promise((resolve) => {
    const onTap = ({ target, timeStamp }) => {
      const title = target.closest('[role=button]').innerText.split(/\s+/).at(-1);
      let frames = 0;
      const look = () => {
        frames += 1;
        const isThere = titles().some(({ innerText }) => innerText.includes(title));
        if (isThere) resolve({ frames, time: performance.now() - timeStamp });
        else requestAnimationFrame(look);
      };
      requestAnimationFrame(look);
    };
    document.addEventListener('click', onTap, { capture: true, once: true });
  });
};

const openGoods = async (page) => {
  await page.evaluate(watchNextTap);
  await tapGoods(page);
  return page.evaluate('tapped');
};

/** How soon a tapped card stands as a page with its picture and title, while the rest loads. */
export const tapToGoods = ({ app }) =>
  withServer(app, (address) =>
    withPage(address, async (page) => {
      await enterFeed(page);
      const taps = [];
      for (let round = 0; round <= ROUNDS; round += 1) {
        taps.push(await openGoods(page));
        await page.goBack();
        await page.waitForTimeout(800);
        await page.mouse.wheel(0, 300);
        await page.waitForTimeout(400);
      }
      // The first one runs the page's code for the first time.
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
