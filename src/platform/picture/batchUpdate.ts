/** Milliseconds. The background behind a loaded picture can be removed a moment later. */
const BATCH_TIME = 300;

let waiting: (() => void)[] = [];

const flush = (): void => {
  const updates = waiting;
  waiting = [];
  for (const update of updates) update();
};

/** Pictures come one by one, mostly under a moving thumb: what they change is drawn at once for all of a moment. */
export const batchUpdate = (update: () => void): void => {
  if (waiting.push(update) === 1) setTimeout(flush, BATCH_TIME);
};
