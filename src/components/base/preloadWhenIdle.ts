import { waitForPendingRequests, hasPendingRequests } from '@/framework/api/exchange/pendingRequests';
import { afterInteractions } from './afterInteractions';

type Load = () => Promise<unknown>;

/**
 * Waits until no transition and no request is running: on a slow network, loading code would delay the request's
 * answer.
 */
const waitForIdle = async (): Promise<void> => {
  do {
    await waitForPendingRequests();
    await afterInteractions();
  } while (hasPendingRequests());
};

/** Loads one module after the other, each when the app is idle. Modules of the latest call come first. */
export const createPreloader = (whenIdle: () => Promise<void>) => {
  let queue: Load[] = [];
  let isLoading = false;

  const loadAll = async (): Promise<void> => {
    isLoading = true;
    while (queue.length > 0) {
      await whenIdle();
      // A failed module is loaded again when it is needed.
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
 * Loads code that people are likely to need next, whenever the app is idle: `preloadWhenIdle(() => import('./sheet'))`.
 * List the likeliest first; modules requested by a newly opened screen are loaded before those of earlier ones.
 */
export const preloadWhenIdle = createPreloader(waitForIdle);
