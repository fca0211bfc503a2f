import { median, withPage, withServer } from './server.mjs';

const ROUNDS = 7;
const WRITES = 1000;
const LIMIT = 2;

/** 1,000 writes to the Store while 200 views each show one value. */
export const storeWrites = async ({ yardstick }) => {
  const rounds = await withServer(yardstick, (address) =>
    withPage(`${address}/writes`, async (page) => {
      // All views are rendered.
      await page.waitForFunction('document.body.innerText.match(/\\d+/g)?.length >= 200');
      await page.evaluate('measureBoth()');
      const results = [];
      for (let round = 0; round < ROUNDS; round += 1) results.push(await page.evaluate('measureBoth()'));
      return results;
    }),
  );
  const own = median(rounds.map(({ store }) => store.time));
  const plain = median(rounds.map(({ redux }) => redux.time));
  const drawn = Math.max(...rounds.map(({ store }) => store.drawn));
  return [
    {
      what: 'Store writes, 1,000 beside 200 views',
      figure: `${own.toFixed(0)} ms`,
      beside: `at most ${LIMIT} times plain redux, ${plain.toFixed(0)} ms`,
      isKept: own <= LIMIT * plain,
    },
    {
      what: 'Views drawn by them',
      figure: String(drawn),
      beside: `one a write, ${WRITES}`,
      isKept: drawn <= WRITES,
    },
  ];
};
