import { measure } from './scrolling.mjs';
import { enterApp, withPage, withServer } from './server.mjs';

const LIMIT = 1.2;
const FRAME_RATE = 55;
/** Seconds for each answer, so that the machine's speed hardly counts. */
const DELAY = 1;
/** The app's own delay in milliseconds before it searches for typed text. */
const QUIET = 250;
/** A word in thousands of titles, and a page size with which 2,000 goods can be shown. */
const [WORD, PAGE_SIZE] = ['女', 100];

/** Replaces the typed word and waits for a suggestion that only the new word has. */
const typeWord = async (page, word, suggestion) => {
  await page.keyboard.press('Control+A');
  const asking = page.waitForRequest(/goms_action=Tavo\.api\.suggest/);
  const begin = performance.now();
  await page.keyboard.insertText(word);
  const request = await asking;
  const asked = performance.now();
  await (await request.response()).finished();
  const answer = performance.now() - asked;
  await page.getByText(suggestion, { exact: true }).waitFor();
  return { time: performance.now() - begin - QUIET, answer };
};

const typing = async (address, page) => {
  await page.goto(`${address}/search-entry`);
  await page.getByText('热门搜索').waitFor();
  await page.getByRole('textbox').click();
  await fetch(`${address}/sandbox/control/fault`, {
    method: 'POST',
    body: JSON.stringify({ on: 'suggest', delay: DELAY }),
  });
  return typeWord(page, '牛仔裤', '高腰阔腿牛仔裤');
};

const scrolling = async (address, page, phone) => {
  await page.route(/goms_action=Tavo\.esgoods\.list/, (route) => {
    const query = route.request().postDataJSON();
    if (query.pageSize > 1) query.pageSize = PAGE_SIZE;
    return route.continue({ postData: JSON.stringify(query) });
  });
  await page.goto(`${address}/search-result?type=goods&keyword=${encodeURIComponent(WORD)}`);
  await page.getByText('¥').nth(5).waitFor();
  await page.mouse.move(187, 600);
  return measure(page, phone);
};

/** The time from a word to its suggestions, and scrolling through 2,000 results. */
export const searching = ({ app }) =>
  withServer(app, (address) =>
    withPage(address, async (page, phone) => {
      await enterApp(page);
      const typed = await typing(address, page);
      const goods = await scrolling(address, page, phone);
      const rate = 1000 / goods.time;
      return [
        {
          what: 'Suggestions after a pause in typing',
          figure: `${typed.time.toFixed(0)} ms`,
          beside: `at most ${LIMIT} times the answer, ${typed.answer.toFixed(0)} ms`,
          isKept: typed.time <= LIMIT * typed.answer,
        },
        {
          what: 'Scrolling through 2,000 results',
          figure: `${rate.toFixed(0)} frames a second, ${goods.blank} with a gap`,
          beside: `at least ${FRAME_RATE}`,
          isKept: rate >= FRAME_RATE,
        },
      ];
    }),
  );
