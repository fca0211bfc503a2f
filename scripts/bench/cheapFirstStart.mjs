import { answerControl, throttle, timeAnswer, timeUntil } from './cheapPhone.mjs';
import { withPage, withServer } from './server.mjs';

/** Until the first paint, in multiples of the time of one answer. */
const SIGHT_LIMIT = 2;
/** In multiples of an empty app's time. */
const NOTICE_LIMIT = 1.7;
const TABS_LIMIT = 0.7;

/** Opens an address as a new phone with a slow connection from the start. */
const withNewPhone = (address, work) =>
  withPage('about:blank', async (page, phone) => {
    await page.addInitScript(answerControl);
    await throttle(page, phone);
    await page.goto(address, { waitUntil: 'commit' });
    return work(page);
  });

const paintTime = () => performance.getEntriesByName('first-contentful-paint')[0]?.startTime ?? NaN;

const startOwn = async (page) => {
  const notice = await page.evaluate(timeUntil, '同意');
  const paint = await page.evaluate(paintTime);
  await page.getByText('同意', { exact: true }).click();
  const agreed = await page.evaluate('performance.now()');
  await page.getByText('跳过', { exact: true }).click();
  const tabs = await page.evaluate(timeUntil, '首页');
  return { paint, notice, tabs: tabs - agreed };
};

const startEmpty = async (page) => {
  const text = await page.evaluate(timeUntil, 'Tavo');
  return { text, answer: await timeAnswer(page) };
};

const judge = (what, time, limit, yardstick, beside) => ({
  what: `Cheap phone, very first start: ${what}`,
  figure: `${time.toFixed(0)} ms`,
  beside: `at most ${limit} times ${beside}, ${yardstick.toFixed(0)} ms`,
  isKept: time <= limit * yardstick,
});

/** The first start after the installation, with the privacy notice. */
export const cheapFirstStart = async ({ app, yardstick }) => {
  const own = await withServer(app, (address) => withNewPhone(address, startOwn));
  const empty = await withServer(yardstick, (address) => withNewPhone(address, startEmpty));
  return [
    judge('something stands', own.paint, SIGHT_LIMIT, empty.answer, 'an answer'),
    judge('the notice can be answered', own.notice, NOTICE_LIMIT, empty.text, 'an empty app'),
    judge('from the consent to the tabs', own.tabs, TABS_LIMIT, empty.text, 'an empty app'),
  ];
};
