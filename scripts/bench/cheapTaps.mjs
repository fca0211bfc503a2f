import { withCheapPhone } from './cheapPhone.mjs';
import { enterFeed, median, tapGoods, withServer } from './server.mjs';
import { timeTap } from './timeTap.mjs';

const ROUNDS = 7;
export const PAGE_LIMIT = 100;
const SHEET_LIMIT = 150;
const TASK_LIMIT = 200;

/** Milliseconds between press and release; the app reacts to the release. */
export const FINGER = { delay: 80 };

const PAGE = { within: 'body', words: '一键上传' };
const SHEET = { within: '[role=dialog]', words: '¥' };

const tapCards = async (page, rounds) => {
  const times = [];
  for (let round = 0; round <= rounds; round += 1) {
    times.push((await timeTap(page, () => tapGoods(page, FINGER), PAGE)).painted);
    await page.waitForTimeout(2500);
    await page.goBack();
    await page.waitForTimeout(1500);
    await page.mouse.wheel(0, 300);
    await page.waitForTimeout(800);
  }
  return times;
};

const openSheets = async (page, rounds) => {
  const times = [];
  for (let round = 0; round <= rounds; round += 1) {
    const openSheet = () => page.getByText('规格选择').last().click(FINGER);
    times.push((await timeTap(page, openSheet, SHEET)).painted);
    await page.waitForTimeout(1000);
    await page.keyboard.press('Escape');
    await page.waitForTimeout(1000);
  }
  return times;
};

/** The median time of a tap, with the first one listed separately. */
export const judge = (what, times, limit) => {
  const time = median(times.slice(1));
  return {
    what: `Cheap phone: ${what}`,
    figure: `after ${time.toFixed(0)} ms`,
    beside: `at most ${limit}; the first of all took ${times[0].toFixed(0)} ms`,
    isKept: time <= limit,
  };
};

/** Runs `work` and checks how long the page was blocked meanwhile. */
export const judgeTasks = async (page, work) => {
  const start = await page.evaluate('performance.now()');
  await work();
  const tasks = await page.evaluate('longTasks');
  const longest = Math.max(0, ...tasks.filter((task) => task.startTime > start).map(({ duration }) => duration));
  return {
    what: 'Cheap phone: longest time without taking touches',
    figure: `${longest.toFixed(0)} ms`,
    beside: `at most ${TASK_LIMIT}`,
    isKept: longest <= TASK_LIMIT,
  };
};

const tapAround = (rounds) => async (page) => {
  await page.waitForTimeout(3000);
  let [cards, sheets] = [];
  const tasks = await judgeTasks(page, async () => {
    cards = await tapCards(page, rounds);
    await tapGoods(page);
    await page.waitForTimeout(3000);
    sheets = await openSheets(page, rounds);
  });
  return [
    judge('a tapped card stands as a page', cards, PAGE_LIMIT),
    judge('colours and sizes stand as a sheet', sheets, SHEET_LIMIT),
    tasks,
  ];
};

/** The response to taps on a cheap phone, and the longest time for which the page is blocked. */
export const cheapTaps = ({ app, rounds = ROUNDS }) =>
  withServer(app, (address) => withCheapPhone(address, enterFeed, tapAround(rounds)), 'buyer');
