import { enterApp, withPage, withServer } from './server.mjs';

export const FRAME_RATE = 55;
const LIMIT = 1.3;
/** Fast scrolling, in points a frame. */
const PACE = 60;
const FRAMES = 900;
/** The scroll offsets of the 200th and the last of 2,000 goods. */
const [EARLY, LATE] = [27_000, 264_000];

/**
 * Scrolls the page's longest list by equal steps. Returns the duration of the frames in which it moved, how many it
 * stood still at its end, and how often there was a gap. `among` selects the candidates if another list is longer.
 */
export const scroll = ({ pace, until, frames, among = 'div' }) => {
  const lists = [...document.querySelectorAll(among)].filter((div) =>
    /auto|scroll/.test(getComputedStyle(div).overflowY),
  );
  const list = lists.reduce((longest, next) => (next.scrollHeight > longest.scrollHeight ? next : longest));
  list.scrollIntoView();
  const { left, top } = list.getBoundingClientRect();
  // Checking for gaps is as slow as drawing on a cheap phone, so it is done only after each of these distances, which
  // are shorter than a card.
  const wayBetweenLooks = 200;
  const isBlank = () => [90, 280].some((x) => document.elementFromPoint(left + x, top + 300).clientHeight > 2000);
  return new Promise((resolve) => {
    const times = [];
    let [blank, still, looked] = [0, 0, -Infinity];
    let last;
    let hasMoved = false;
    const step = (now) => {
      if (hasMoved) times.push(now - last);
      else if (last) still += 1;
      last = now;
      const before = list.scrollTop;
      if (Math.abs(before - looked) >= wayBetweenLooks) {
        blank += Number(isBlank());
        looked = before;
      }
      list.scrollTop += pace;
      hasMoved = list.scrollTop !== before;
      if (times.length + still < frames && list.scrollTop < until) requestAnimationFrame(step);
      else resolve({ times, still, blank, at: list.scrollTop });
    };
    requestAnimationFrame(step);
  });
};

export const mean = (numbers) => numbers.reduce((sum, number) => sum + number, 0) / numbers.length;

/** The heap size in megabytes after garbage collection. */
export const heapOf = async (page, phone) => {
  const session = await phone.newCDPSession(page);
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  return usedSize / 2 ** 20;
};

/** Loads the list up to the 200th goods, scrolls like a thumb, then continues to the last. */
export const measure = async (page, phone) => {
  // Waits for the page's transition, which would change the measured positions.
  await page.waitForTimeout(1000);
  await page.evaluate(scroll, { pace: PACE, until: EARLY, frames: 9999 });
  const early = await heapOf(page, phone);
  const { times, blank } = await page.evaluate(scroll, { pace: PACE, until: LATE, frames: FRAMES });
  const { at } = await page.evaluate(scroll, { pace: PACE * 4, until: LATE, frames: 9999 });
  if (at < LATE * 0.9) throw new Error(`The list ends at ${at}`);
  return { time: mean(times), blank, growth: (await heapOf(page, phone)) / early };
};

/** A waterfall of 2,000 goods beside a plain recycling list of grey boxes. */
export const scrolling = async ({ app, yardstick }) => {
  const goods = await withServer(app, (address) =>
    withPage(address, async (page, phone) => {
      await enterApp(page);
      await page.goto(`${address}/storybook?group=11`);
      await page.getByText('¥').nth(20).waitFor();
      await page.mouse.move(187, 600);
      return measure(page, phone);
    }),
  );
  const boxes = await withServer(yardstick, (address) =>
    withPage(`${address}/boxes`, async (page, phone) => {
      await page.waitForFunction('document.body.scrollHeight > 500');
      await page.waitForTimeout(500);
      return measure(page, phone);
    }),
  );
  const rate = 1000 / goods.time;
  return [
    {
      what: 'Scrolling through 2,000 goods',
      figure: `${rate.toFixed(0)} frames a second, ${goods.blank} with a gap`,
      beside: `at least ${FRAME_RATE}, none`,
      isKept: rate >= FRAME_RATE && goods.blank === 0,
    },
    {
      what: 'Time of a frame',
      figure: `${goods.time.toFixed(1)} ms`,
      beside: `at most ${LIMIT} times that of grey boxes, ${boxes.time.toFixed(1)} ms`,
      isKept: goods.time <= LIMIT * boxes.time,
    },
    {
      what: 'Memory at the last goods',
      figure: `${goods.growth.toFixed(2)} times that at the 200th`,
      beside: `at most ${LIMIT}; grey boxes ${boxes.growth.toFixed(2)}`,
      isKept: goods.growth <= LIMIT,
    },
  ];
};
