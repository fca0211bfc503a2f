/** Milliseconds. The background behind a loaded picture can be removed a moment later. */
const BATCH_TIME = 300;

let waiting: (() => void)[] = [];

const flush = (): void => {
  const updates = waiting;
  waiting = [];
  for (const update of updates) update();
};

/** Pictures load one by one, mostly while people scroll: their state updates are collected and rendered together. */
export const batchUpdate = (update: () => void): void => {
  if (waiting.push(update) === 1) setTimeout(flush, BATCH_TIME);
};
