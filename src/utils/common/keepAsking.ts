import { foreground } from '../../framework/events/foreground';
import { Navigator } from '../../framework/navigation/Navigator';

/**
 * For what the whole app reads from the Store: after a failure it is asked for again whenever people open another page
 * or come back to the app. Never fails.
 */
export const keepAsking = async (name: string, load: () => Promise<unknown>): Promise<void> => {
  let isAsking = false;
  const ask = async (): Promise<void> => {
    if (isAsking) return;
    isAsking = true;
    try {
      await load();
      stops.forEach((stop) => stop());
    } catch (error) {
      console.log(`${name}读取失败`, error);
    }
    isAsking = false;
  };
  const stops = [foreground.on('returned', ask), Navigator.stackNavigation.addListener('state', ask)];
  await ask();
};
