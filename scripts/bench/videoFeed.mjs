import { createFinger } from '../lib/finger.mjs';
import { throttle } from './cheapPhone.mjs';
import { heapOf } from './scrolling.mjs';
import { enterApp, median, withPage, withServer } from './server.mjs';

const LIMIT = 300;
const GROWTH = 1.3;
const PLAYERS = 3;
const [EARLY, LATE] = [10, 100];
/** Milliseconds for which each video is watched. */
const LOOK = 600;
const CHEAP_LOOK = 1500;
const CHEAP_TURNS = 20;
/** The connection of a cheap phone outside the market hall: inside, no video loads as fast as it plays. */
const STREET = { offline: false, latency: 80, downloadThroughput: 1_000_000, uploadThroughput: 1_000_000 };

/** Records for each swipe whether the next video had a picture in the following frame, and when it started to play. */
const watchTurns = () => {
  globalThis.turns = [];
  const videoAt = (top) =>
    [...document.querySelectorAll('video')].find((video) => Math.abs(video.getBoundingClientRect().top - top) < 5);
  const hasPicture = (video) => {
    const poster = video?.parentElement.parentElement.querySelector('img');
    return video?.readyState > 1 || Boolean(poster?.complete && poster.naturalWidth > 1);
  };
  let next;
  addEventListener('touchstart', () => (next = videoAt(innerHeight)), true);
  addEventListener(
    'touchend',
    () => {
      const video = next;
      const turn = { released: Date.now(), players: document.querySelectorAll('video').length };
      turns.push(turn);
      const look = () => {
        if (video?.paused === false && video.currentTime > 0)
          Object.assign(turn, { played: Date.now(), src: video.src });
        else if (video === next) requestAnimationFrame(look);
      };
      requestAnimationFrame(() => {
        turn.hasPicture = hasPicture(video);
        look();
      });
    },
    true,
  );
};

const openFeed = async (page) => {
  await enterApp(page);
  await page.getByLabel('视频', { exact: true }).first().tap();
  await page.waitForFunction(() => document.querySelector('video')?.currentTime > 0);
  await page.evaluate(watchTurns);
};

const swipeOn = async (page, { swipe }, count, look) => {
  for (let turn = 0; turn < count; turn += 1) {
    await swipe([180, 600], [186, 340]);
    await page.waitForTimeout(look);
  }
};

/** The delay of each video after it was requested and its first bytes had arrived. */
const delaysOf = (turns, firstBytes) =>
  turns.map(({ src, released, played = Infinity }) => played - Math.max(released, firstBytes.get(src) ?? 0));

const judge = (phone, turns, firstBytes) => {
  const delays = delaysOf(turns, firstBytes).toSorted((one, other) => one - other);
  const slow = delays[Math.floor(delays.length * 0.95)];
  const blank = turns.filter(({ hasPicture }) => !hasPicture).length;
  const players = Math.max(...turns.map((turn) => turn.players));
  return [
    {
      what: `${phone}: the next video has its picture in the next frame`,
      figure: `${turns.length - blank} of ${turns.length}`,
      beside: 'all',
      isKept: blank === 0,
    },
    {
      what: `${phone}: it plays`,
      figure: `${median(delays).toFixed(0)} ms after its first bytes, slow ones ${slow.toFixed(0)}`,
      beside: `at most ${LIMIT}`,
      isKept: slow <= LIMIT,
    },
    { what: `${phone}: players alive`, figure: players, beside: `at most ${PLAYERS}`, isKept: players <= PLAYERS },
  ];
};

const recordFirstBytes = (page) => {
  const firstBytes = new Map();
  page.on('response', (response) => {
    if (response.url().endsWith('.mp4') && !firstBytes.has(response.url())) firstBytes.set(response.url(), Date.now());
  });
  return firstBytes;
};

/** Swipes through a hundred videos, and some on a cheap phone. */
export const videoFeed = ({ app }) =>
  withServer(
    app,
    async (address) => {
      const usual = await withPage(address, async (page, phone) => {
        const firstBytes = recordFirstBytes(page);
        const finger = await createFinger(page);
        await openFeed(page);
        await swipeOn(page, finger, EARLY, LOOK);
        const early = await heapOf(page, phone);
        await swipeOn(page, finger, LATE - EARLY, LOOK);
        const growth = (await heapOf(page, phone)) / early;
        return [
          ...judge('Videos', await page.evaluate('turns'), firstBytes),
          {
            what: `Videos: memory at the ${LATE}th`,
            figure: `${growth.toFixed(2)} times that at the ${EARLY}th`,
            beside: `at most ${GROWTH}`,
            isKept: growth <= GROWTH,
          },
        ];
      });
      const cheap = await withPage(address, async (page, phone) => {
        const firstBytes = recordFirstBytes(page);
        const finger = await createFinger(page);
        await openFeed(page);
        await throttle(page, phone, STREET);
        await swipeOn(page, finger, CHEAP_TURNS, CHEAP_LOOK);
        return judge('Videos, cheap phone', await page.evaluate('turns'), firstBytes);
      });
      return [...usual, ...cheap];
    },
    'buyer',
  );
