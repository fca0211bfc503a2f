import { withCheapPhone } from './cheapPhone.mjs';
import { FRAME_RATE, mean, scroll } from './scrolling.mjs';
import { enterFeed, withServer } from './server.mjs';

/** A thumb on its way down the feed, in points a frame. */
const PACE = 20;
const FRAMES = 600;

const rateOf = async (page) => {
  const { times } = await page.evaluate(scroll, { pace: PACE, until: Infinity, frames: FRAMES });
  return 1000 / mean(times);
};

/** Home's feed under a thumb on a cheap phone, beside a plain list of grey boxes in the same conditions. */
export const cheapFeed = async ({ app, yardstick }) => {
  const goods = await withServer(app, (address) =>
    withCheapPhone(address, enterFeed, async (page) => {
      await page.waitForTimeout(2000);
      return rateOf(page);
    }),
  );
  const boxes = await withServer(yardstick, (address) =>
    withCheapPhone(
      `${address}/boxes`,
      (page) => page.waitForFunction('document.body.scrollHeight > 500'),
      async (page) => {
        await page.waitForTimeout(2000);
        return rateOf(page);
      },
    ),
  );
  return [
    {
      what: 'Cheap phone: scrolling the feed',
      figure: `${goods.toFixed(0)} frames a second`,
      beside: `at least ${FRAME_RATE}; grey boxes ${boxes.toFixed(0)}`,
      isKept: goods >= FRAME_RATE,
    },
  ];
};
