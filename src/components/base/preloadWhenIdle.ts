import { waitForPendingRequests, hasPendingRequests } from '../../framework/api/exchange/pendingRequests';
import { afterInteractions } from './afterInteractions';

type Load = () => Promise<unknown>;

/** Waits until no screen moves and no request runs: on a slow network the code would delay its answer. */
const waitForIdle = async (): Promise<void> => {
  do {
    await waitForPendingRequests();
    await afterInteractions();
  } while (hasPendingRequests());
};

/** Loads one module after the other, each when the app is idle; the latest call comes first. */
export const createPreloader = (whenIdle: () => Promise<void>) => {
  let queue: Load[] = [];
  let isLoading = false;

  const loadAll = async (): Promise<void> => {
    isLoading = true;
    while (queue.length > 0) {
      await whenIdle();
      // A failed module is fetched again when it is needed.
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
 * Loads code that people are likely to need next, whenever the app has come to rest: `preloadWhenIdle(() =>
 * import('./sheet'))`. The likeliest comes first; what a newly opened screen names comes before what earlier ones still
 * wait for.
 */
export const preloadWhenIdle = createPreloader(waitForIdle);
