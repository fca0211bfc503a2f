import { loadSandbox } from '../lib/sandbox.mjs';
import { mean, scroll } from './scrolling.mjs';
import { enterApp, withPage } from './server.mjs';

const ORDERS = 500;
const FRAME_RATE = 55;
/** Fast scrolling, in points a frame. */
const PACE = 60;
const FRAMES = 900;

/** Serves the app for a buyer with a long list of orders. */
const withManyOrders = async (folder, work) => {
  const { Sandbox, serve, accountOfScenario, orderMore } = await loadSandbox();
  const sandbox = new Sandbox({ scenario: 'buyer-long' });
  orderMore(sandbox.world, accountOfScenario(sandbox.world, 'buyer-long'), ORDERS - 300);
  const server = await serve(sandbox, 0, folder);
  try {
    return await work(`http://localhost:${server.address().port}`);
  } finally {
    server.close();
    server.closeAllConnections();
  }
};

/** Each time the end is visible, ten more orders load. */
const loadAll = async (page) => {
  while (!(await page.getByText('已经到底了哦~').count())) {
    await page.evaluate(scroll, { pace: 1e6, until: Infinity, frames: 3 });
  }
  await page.evaluate(scroll, { pace: -1e6, until: 1, frames: 1 });
  await page.waitForTimeout(500);
};

/** The list of all orders. */
export const orders = ({ app }) =>
  withManyOrders(app, (address) =>
    withPage(address, async (page) => {
      await enterApp(page);
      await page.goto(`${address}/order-my-order?nav=all`);
      await page.getByText('订单详情').first().waitFor();
      await loadAll(page);
      const { times, blank, at } = await page.evaluate(scroll, { pace: PACE, until: Infinity, frames: FRAMES });
      if (at < PACE * FRAMES * 0.9) throw new Error(`The orders stopped at ${at}`);
      const rate = 1000 / mean(times);
      return [
        {
          what: `Scrolling through ${ORDERS} orders`,
          figure: `${rate.toFixed(0)} frames a second, ${blank} with a gap`,
          beside: `at least ${FRAME_RATE}, none`,
          isKept: rate >= FRAME_RATE && blank === 0,
        },
      ];
    }),
  );
