import { answerControl, throttle, timeAnswer, timeUntil } from './cheapPhone.mjs';
import { enterApp, median, withPage, withServer } from './server.mjs';

const ROUNDS = 3;
const LIMIT = 1.3;

const start = async (page, address, text) => {
  await page.goto(address, { waitUntil: 'commit' });
  const time = await page.evaluate(timeUntil, text);
  // Waits for the remaining requests, which would slow the next start.
  await page.waitForTimeout(3000);
  return time;
};

/** From the tap on the icon to the tabs, on a cheap phone that has run the app before. */
export const cheapStart = ({ app, yardstick }) =>
  withServer(app, (appAddress) =>
    withServer(yardstick, (emptyAddress) =>
      withPage(appAddress, (ownPage, ownPhone) =>
        withPage(emptyAddress, async (emptyPage, emptyPhone) => {
          await ownPage.addInitScript(answerControl);
          await enterApp(ownPage);
          await ownPage.getByText('¥').first().waitFor();
          await ownPage.waitForTimeout(3000);
          await throttle(ownPage, ownPhone);
          await throttle(emptyPage, emptyPhone);
          const times = [];
          for (let round = 0; round < ROUNDS; round += 1) {
            times.push({
              own: await start(ownPage, appAddress, '首页'),
              empty: await start(emptyPage, emptyAddress, 'Tavo'),
              answer: await timeAnswer(emptyPage),
            });
          }
          const [own, empty, answer] = ['own', 'empty', 'answer'].map((name) =>
            median(times.map((time) => time[name])),
          );
          return [
            {
              what: 'Cheap phone: second start to the tabs',
              figure: `${own.toFixed(0)} ms`,
              beside: `at most ${LIMIT} times an empty app, ${empty.toFixed(0)} ms, and an answer, ${answer.toFixed(0)} ms`,
              isKept: own <= LIMIT * empty + answer,
            },
          ];
        }),
      ),
    ),
  );
