import { withCheapPhone } from './cheapPhone.mjs';
import { mean, scroll } from './scrolling.mjs';
import { enterFeed, withServer } from './server.mjs';

/** Scrolling speed in points a frame. */
const PACE = 20;
const FRAMES = 600;
/** Of the frames that the boxes reach: slow machines draw fewer of both. */
const LEAST = 0.9;

const measure = async (page) => {
  await page.waitForTimeout(2000);
  const { times, still, blank } = await page.evaluate(scroll, { pace: PACE, until: Infinity, frames: FRAMES });
  return { rate: 1000 / mean(times), still, blank };
};

/** Scrolls Home's feed on a cheap phone, compared with a plain list of grey boxes under the same conditions. */
export const cheapFeed = async ({ app, yardstick }) => {
  const goods = await withServer(app, (address) => withCheapPhone(address, enterFeed, measure));
  const boxes = await withServer(yardstick, (address) =>
    withCheapPhone(`${address}/boxes`, (page) => page.waitForFunction('document.body.scrollHeight > 500'), measure),
  );
  return [
    {
      what: 'Cheap phone: scrolling the feed',
      figure: `${goods.rate.toFixed(0)} frames a second, ${goods.blank} gaps, ${goods.still} frames at its end`,
      beside: `at least ${LEAST} times those of grey boxes, ${boxes.rate.toFixed(0)}; none`,
      isKept: goods.rate >= LEAST * boxes.rate && goods.blank === 0,
    },
  ];
};
