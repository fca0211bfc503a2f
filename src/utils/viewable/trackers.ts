import { getUUID } from '../common/getUUID';

/** Milliseconds without scrolling after which a list's tracker runs. */
const QUIET = 500;

interface Tracker {
  callback: () => void;
  timer?: ReturnType<typeof setTimeout>;
}

const trackers = new Map<string, Tracker>();

export const getId = (): string => {
  const id = getUUID();
  return trackers.has(id) ? `${id}${Date.now()}` : id;
};

export const unmount = (id: string): void => {
  clearTimeout(trackers.get(id)?.timer);
  trackers.delete(id);
};

export const mount = (id: string, callback: () => void): void => {
  unmount(id);
  trackers.set(id, { callback });
};

/** Reports that a tracker's list has scrolled. */
export const next = (id: string): void => {
  const tracker = trackers.get(id);
  if (!tracker) return;
  clearTimeout(tracker.timer);
  tracker.timer = setTimeout(tracker.callback, QUIET);
};
