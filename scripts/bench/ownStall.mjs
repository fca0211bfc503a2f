import { withCheapPhone } from './cheapPhone.mjs';
import { judge, PAGE_LIMIT, ROUNDS, takeLongestTask, TASK_LIMIT } from './cheapTaps.mjs';
import { besideEmptyPage } from './emptyPage.mjs';
import { FRAME_RATE, mean, scroll } from './scrolling.mjs';
import { enterApp, withPage, withServer } from './server.mjs';
import { FINGER, timeTap } from './timeTap.mjs';

/** The browser paints the whole tab again, with its charts, which phones don't: their times are in `measure.mjs`. */
const TAB_LIMIT = 6;
/** Fast scrolling in points a frame, and the distance from the top to the last chart. */
const PACE = 60;
const WAY = 1200;
/** Down and up again. */
const TURNS = 30;

const STALL = { within: 'body', words: '备货管理' };
const TREND = { within: 'body', words: '90天' };
/** The last chart of the page. */
const CHART = '[aria-label=客户上款方式趋势]';

const tapTab = (page, name) => page.getByText(name, { exact: true }).last().click(FINGER);

/** Waits until the app has finished preloading. */
const enterAndRest = async (page) => {
  await enterApp(page);
  await page.waitForTimeout(5000);
};

/** The four charts, and then 90 days of visits, load while the page is being used. */
const tapAround = (rounds, tapEmptyPages) => async (page) => {
  const [stalls, trends, tasks, empty] = [[], [], [], []];
  await takeLongestTask(page);
  for (let round = 0; round <= rounds; round += 1) {
    stalls.push((await timeTap(page, () => tapTab(page, '我的'), STALL)).painted);
    await page.locator(CHART).waitFor();
    await page.waitForTimeout(1000);
    trends.push((await timeTap(page, () => tapTab(page, '访客趋势'), TREND)).painted);
    await page.getByText('日期(近7天)').waitFor();
    await page.getByText('90天').click(FINGER);
    await page.getByText('日期(近90天)').waitFor();
    await page.waitForTimeout(1000);
    await page.goBack();
    await page.waitForTimeout(1000);
    await tapTab(page, '首页');
    await page.waitForTimeout(500);
    tasks.push(await takeLongestTask(page));
    empty.push(...(await tapEmptyPages()));
  }
  return [
    judge('the owner’s stall stands as a page', stalls, TAB_LIMIT, empty),
    judge('its visitors stand as a page', trends, PAGE_LIMIT, empty),
    judge('longest time without taking touches, in a good round', tasks, TASK_LIMIT, empty),
  ];
};

const scrollCharts = async (page) => {
  await enterApp(page);
  await tapTab(page, '我的');
  await page.locator(CHART).waitFor();
  await page.waitForTimeout(1000);
  const among = `div:has(${CHART})`;
  const times = [];
  for (let turn = 0; turn < TURNS; turn += 1) {
    const pace = turn % 2 ? -PACE : PACE;
    times.push(...(await page.evaluate(scroll, { among, pace, until: Infinity, frames: WAY / PACE })).times);
  }
  if (times.length < (TURNS * WAY) / PACE / 2) throw new Error(`Only ${times.length} frames moved`);
  return 1000 / mean(times);
};

/** The page of a stall's owner with its four charts. */
export const ownStall = async ({ app, yardstick, rounds = ROUNDS }) => {
  const taps = await besideEmptyPage(yardstick, (tapEmptyPages) =>
    withServer(app, (address) => withCheapPhone(address, enterAndRest, tapAround(rounds, tapEmptyPages)), 'owner'),
  );
  const rate = await withServer(app, (address) => withPage(address, scrollCharts), 'owner');
  return [
    ...taps,
    {
      what: 'Scrolling over the four charts of a stall',
      figure: `${rate.toFixed(0)} frames a second`,
      beside: `at least ${FRAME_RATE}`,
      isKept: rate >= FRAME_RATE,
    },
  ];
};
