/** Milliseconds until Android has drawn the first frame of an app that people come back to. */
const FIRST_FRAME = 16;
/** Until its main thread has time for players then. */
const BUSY = 50;

let own: Pick<typeof globalThis, 'setTimeout' | 'clearTimeout'> | undefined;
let mainThreadDelay = 0;
const held = new Map<unknown, () => void>();

/** For the phone itself, whose time always passes. */
export const later = (work: () => void, delay = 0): ReturnType<typeof setTimeout> =>
  (own ?? globalThis).setTimeout(work, delay);

export const onMainThread = (work: () => void): void => void later(work, mainThreadDelay);

/** In the background Android's apps get only timers without a delay (`JavaTimerManager.kt`). */
export const holdTimers = (): void => {
  if (own) return;
  const { setTimeout, clearTimeout } = globalThis;
  own = { setTimeout, clearTimeout };
  globalThis.setTimeout = ((work: () => void, delay = 0) => {
    const id = setTimeout(delay > 0 ? () => undefined : work, 0);
    if (delay > 0) held.set(id, work);
    return id;
  }) as typeof setTimeout;
  globalThis.clearTimeout = ((id: number) => {
    held.delete(id);
    clearTimeout(id);
  }) as typeof clearTimeout;
};

export const releaseTimers = (): void => {
  if (!own) return;
  const { setTimeout, clearTimeout } = own;
  own = undefined;
  globalThis.setTimeout = setTimeout;
  mainThreadDelay = BUSY;
  setTimeout(() => void (mainThreadDelay = 0), BUSY);
  setTimeout(() => {
    globalThis.clearTimeout = clearTimeout;
    const works = [...held.values()];
    held.clear();
    for (const work of works) work();
  }, FIRST_FRAME);
};
