import { enterApp, median, withPage, withServer } from './server.mjs';

const ROUNDS = 9;
const LIMIT = 1.5;

const paintTime = async (page) => {
  // The previous page's pictures are still being drawn.
  await page.waitForTimeout(1000);
  await page.reload();
  return page.evaluate(
    () =>
      new Promise((resolve) => {
        const onPaint = (list) => {
          const [paint] = list.getEntriesByName('first-contentful-paint');
          if (paint) resolve(paint.startTime);
        };
        new PerformanceObserver(onPaint).observe({ type: 'paint', buffered: true });
      }),
  );
};

/** The first paint for a returning user. */
export const firstPaint = ({ app, yardstick }) =>
  withServer(app, (appAddress) =>
    withServer(yardstick, (emptyAddress) =>
      withPage(appAddress, (ownPage) =>
        withPage(emptyAddress, async (emptyPage) => {
          await enterApp(ownPage);
          const times = [];
          // Alternates, so that a busy moment of the machine slows both.
          for (let round = 0; round < ROUNDS; round += 1) {
            times.push({ own: await paintTime(ownPage), empty: await paintTime(emptyPage) });
          }
          const own = median(times.map((time) => time.own));
          const empty = median(times.map((time) => time.empty));
          return [
            {
              what: 'First paint',
              figure: `${own.toFixed(0)} ms`,
              beside: `at most ${LIMIT} times an empty app, ${empty.toFixed(0)} ms`,
              isKept: own <= LIMIT * empty,
            },
          ];
        }),
      ),
    ),
  );
