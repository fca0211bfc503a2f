import { enterApp, withPage, withServer } from './server.mjs';

const LIMIT = 1.5;
/** Seconds for each answer, so that successive requests dominate the result, not the machine's speed. */
const DELAY = 1;

/** Home's first requests; the start has requests of its own. */
const isOfFeed = (request) => /goms_action=Tavo\.(aggregate|viewsks)/.test(request.url());

/** From Home's first request, without cached goods, to the first price on the screen. */
export const homeFeed = ({ app }) =>
  withServer(app, (address) =>
    withPage(address, async (page) => {
      await fetch(`${address}/sandbox/control/fault`, { method: 'POST', body: JSON.stringify({ delay: DELAY }) });
      const asked = new Map();
      let slowest = 0;
      page.on('request', (request) => isOfFeed(request) && asked.set(request, performance.now()));
      page.on('requestfinished', (request) => {
        if (asked.has(request)) slowest = Math.max(slowest, performance.now() - asked.get(request));
      });
      await enterApp(page);
      await page.getByText('¥').first().waitFor();
      const time = performance.now() - Math.min(...asked.values());
      return [
        {
          what: 'First goods on Home',
          figure: `${time.toFixed(0)} ms`,
          beside: `at most ${LIMIT} times the slowest answer, ${slowest.toFixed(0)} ms`,
          isKept: time <= LIMIT * slowest,
        },
      ];
    }),
  );
