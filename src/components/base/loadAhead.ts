import { allAnswered, isAwaitingAnswer } from '../../framework/api/exchange/openExchanges';
import { afterInteractions } from './afterInteractions';

type Load = () => Promise<unknown>;

let waiting: Load[] = [];
let isLoading = false;

/** No screen moves and nobody waits for an answer, which on a slow line the code would hold up. */
const untilAtRest = async (): Promise<void> => {
  do {
    await allAnswered();
    await afterInteractions();
  } while (isAwaitingAnswer());
};

const loadAll = async (): Promise<void> => {
  isLoading = true;
  while (waiting.length > 0) {
    await untilAtRest();
    // Code that couldn't be fetched is asked for again by whoever needs it.
    await waiting
      .shift()?.()
      .catch((error: unknown) => console.log('页面代码预加载失败', error));
  }
  isLoading = false;
};

/**
 * Loads code that people are likely to need next, one piece after the other, whenever the app has come to rest:
 * `loadAhead(() => import('./sheet'))`. The likeliest comes first; what a newly opened screen names comes before what
 * earlier ones still wait for.
 */
export const loadAhead = (...loads: Load[]): void => {
  waiting = [...loads, ...waiting];
  if (!isLoading) void loadAll();
};
