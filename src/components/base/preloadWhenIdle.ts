import { waitForPendingRequests, hasPendingRequests } from '../../framework/api/exchange/pendingRequests';
import { afterInteractions } from './afterInteractions';

type Load = () => Promise<unknown>;

/** No screen moves and nobody waits for an answer, which on a slow line the code would hold up. */
const waitForIdle = async (): Promise<void> => {
  do {
    await waitForPendingRequests();
    await afterInteractions();
  } while (hasPendingRequests());
};

/** Loads one piece after the other, each when there is rest; what was named last comes first. */
export const createPreloader = (whenIdle: () => Promise<void>) => {
  let queue: Load[] = [];
  let isLoading = false;

  const loadAll = async (): Promise<void> => {
    isLoading = true;
    while (queue.length > 0) {
      await whenIdle();
      // Code that couldn't be fetched is asked for again by whoever needs it.
      await queue
        .shift()?.()
        .catch((error: unknown) => console.log('页面代码预加载失败', error));
    }
    isLoading = false;
  };

  return (...loads: Load[]): void => {
    queue = [...loads, ...queue];
    if (!isLoading) void loadAll();
  };
};

/**
 * Loads code that people are likely to need next, whenever the app has come to rest: `preloadWhenIdle(() => import('./sheet'))`.
 * The likeliest comes first; what a newly opened screen names comes before what earlier ones still wait for.
 */
export const preloadWhenIdle = createPreloader(waitForIdle);
