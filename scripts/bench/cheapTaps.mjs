import { withCheapPhone } from './cheapPhone.mjs';
import { besideEmptyPage } from './emptyPage.mjs';
import { enterFeed, tapGoods, withServer } from './server.mjs';
import { FINGER, timeTap } from './timeTap.mjs';

/** Fewer give another result each time. */
export const ROUNDS = 11;
/** How many times as long as an empty page each may take. */
export const PAGE_LIMIT = 5;
const SHEET_LIMIT = 4;
export const TASK_LIMIT = 4;

const PAGE = { within: 'body', words: '一键上传' };
const SHEET = { within: '[role=dialog]', words: '¥' };

/** What else a machine does slows many taps, on some machines most of them, but not the quickest quarter. */
const lowerQuartile = (times) => times.toSorted((one, other) => one - other)[Math.floor((times.length - 1) / 4)];

/** Compares with an empty page. The first time of all is listed separately: it includes loading code. */
export const judge = (what, [first, ...times], limit, emptyTimes) => {
  const [time, empty] = [lowerQuartile(times), lowerQuartile(emptyTimes)];
  return {
    what: `Cheap phone: ${what}`,
    figure: `${time.toFixed(0)} ms`,
    beside: `at most ${limit} times an empty page, ${empty.toFixed(0)} ms; the first of all took ${first.toFixed(0)} ms`,
    isKept: time <= limit * empty,
  };
};

/** For how many milliseconds the page was blocked at the longest since the last call. */
export const takeLongestTask = (page) => page.evaluate(() => Math.max(0, ...longTasks.splice(0)));

const tapAround = (rounds, tapEmptyPages) => async (page) => {
  const [cards, sheets, tasks, empty] = [[], [], [], []];
  await page.waitForTimeout(3000);
  await takeLongestTask(page);
  for (let round = 0; round <= rounds; round += 1) {
    cards.push((await timeTap(page, () => tapGoods(page, FINGER), PAGE)).painted);
    await page.waitForTimeout(2500);
    sheets.push((await timeTap(page, () => page.getByText('规格选择').last().click(FINGER), SHEET)).painted);
    await page.waitForTimeout(1000);
    await page.keyboard.press('Escape');
    await page.waitForTimeout(1000);
    await page.goBack();
    await page.waitForTimeout(1500);
    await page.mouse.wheel(0, 300);
    await page.waitForTimeout(800);
    tasks.push(await takeLongestTask(page));
    empty.push(...(await tapEmptyPages()));
  }
  return [
    judge('a tapped card stands as a page', cards, PAGE_LIMIT, empty),
    judge('colours and sizes stand as a sheet', sheets, SHEET_LIMIT, empty),
    judge('longest time without taking touches, in a good round', tasks, TASK_LIMIT, empty),
  ];
};

/** The response to taps on a cheap phone, and the longest time for which the page is blocked. */
export const cheapTaps = ({ app, yardstick, rounds = ROUNDS }) =>
  besideEmptyPage(yardstick, (tapEmptyPages) =>
    withServer(app, (address) => withCheapPhone(address, enterFeed, tapAround(rounds, tapEmptyPages)), 'buyer'),
  );
