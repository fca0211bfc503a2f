import { throttle } from './cheapPhone.mjs';
import { FRAME_RATE, heapOf, mean, scroll } from './scrolling.mjs';
import { enterApp, withPage, withServer } from './server.mjs';

const GROWTH = 1.3;
const POSTS = 500;
/** The scroll offsets of about the 50th and the last post. */
const [EARLY, LATE] = [24_000, 240_000];
/** Scrolling speeds in points a frame: fast, and on a cheap phone. */
const [PACE, CHEAP_PACE] = [60, 20];
const FRAMES = 600;
const VIDEOS = 12;

const among = '[data-testid=posts]';

const openFeed = async (page) => {
  await enterApp(page);
  await page.getByText('发现', { exact: true }).first().tap();
  await page.getByLabel('点赞').first().waitFor();
  await page.waitForTimeout(1500);
};

/** Plays every video on the way; returns the highest number of players at once and the number of videos played. */
const playAll = async (count) => {
  const list = document.querySelector('[data-testid=posts]');
  const pause = (time) => new Promise((resolve) => setTimeout(resolve, time));
  let [most, played] = [0, 0];
  const isInSight = (element) => {
    const { top, bottom } = element.getBoundingClientRect();
    return top > 100 && bottom < innerHeight;
  };
  while (played < count) {
    const poster = [...list.querySelectorAll('[aria-label=播放视频]')].find(isInSight);
    poster?.click();
    await pause(poster ? 500 : 60);
    const players = document.querySelectorAll('video').length;
    if (poster && players > 0) played += 1;
    most = Math.max(most, players);
    list.scrollTop += 200;
  }
  return most;
};

const pacing = (name, { times, blank }) => {
  const rate = 1000 / mean(times);
  return {
    what: `${name}: scrolling`,
    figure: `${rate.toFixed(0)} frames a second, ${blank} gaps`,
    beside: `at least ${FRAME_RATE}, none`,
    isKept: rate >= FRAME_RATE && blank === 0,
  };
};

const measure = async (page, phone) => {
  await openFeed(page);
  const players = await page.evaluate(playAll, VIDEOS);
  await page.evaluate(scroll, { among, pace: PACE, until: EARLY, frames: 9999 });
  const early = await heapOf(page, phone);
  const pace = await page.evaluate(scroll, { among, pace: PACE, until: LATE, frames: FRAMES });
  const { at } = await page.evaluate(scroll, { among, pace: PACE * 2, until: LATE, frames: 9999 });
  if (at < LATE * 0.9) throw new Error(`The posts end at ${at}`);
  const growth = (await heapOf(page, phone)) / early;
  return [
    pacing(`${POSTS} posts`, pace),
    { what: 'Posts: players alive', figure: players, beside: 'at most 1', isKept: players === 1 },
    {
      what: 'Posts: memory at the last',
      figure: `${growth.toFixed(2)} times that at the 50th`,
      beside: `at most ${GROWTH}`,
      isKept: growth <= GROWTH,
    },
  ];
};

const measureCheap = async (page, phone) => {
  await openFeed(page);
  await throttle(page, phone);
  await page.waitForTimeout(2000);
  return pacing(
    'Posts on a cheap phone',
    await page.evaluate(scroll, { among, pace: CHEAP_PACE, until: Infinity, frames: FRAMES }),
  );
};

/** Scrolls the distribution circle: pictures and videos, with a single player. */
export const postFeed = ({ app }) =>
  withServer(
    app,
    async (address) => [...(await withPage(address, measure)), await withPage(address, measureCheap)],
    'buyer,many-posts',
  );
