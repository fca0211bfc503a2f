import { RequestError } from '../../framework/api/RequestError';
import { isLost } from '../../framework/api/failureKinds';
import { foreground } from '../../framework/events/foreground';
import { Navigator } from '../../framework/navigation/Navigator';
import { monotonicNow } from '../../platform/monotonicClock';
import { spread } from '../../platform/Retries';

/** Milliseconds, on average, in which new pages don't ask a platform that has answered with an error. */
const PAUSE = 30_000;

/**
 * For what the whole app reads from the Store: after a failure it is asked for again whenever people open another page
 * or come back to the app. Never fails.
 */
export const keepAsking = async (name: string, load: () => Promise<unknown>): Promise<void> => {
  let isAsking = false;
  let pausedUntil = 0;
  const ask = async (): Promise<void> => {
    if (isAsking) return;
    isAsking = true;
    try {
      await load();
      stops.forEach((stop) => stop());
    } catch (error) {
      console.log(`${name}读取失败`, error);
      const isAnswer = error instanceof RequestError && !isLost(error);
      pausedUntil = isAnswer ? monotonicNow() + spread(PAUSE) : 0;
    }
    isAsking = false;
  };
  const onMove = (): void => {
    if (monotonicNow() >= pausedUntil) void ask();
  };
  const stops = [foreground.on('returned', ask), Navigator.stackNavigation.addListener('state', onMove)];
  await ask();
};
