const counts = new WeakMap<readonly unknown[], number>();
const leftOut = new WeakSet<readonly unknown[]>();

/**
 * How many entries of a list the platform has sent: unreadable ones aren't in it. Ask before the list is mapped or
 * filtered: the new one doesn't know.
 */
export const sentCount = (list: readonly unknown[]): number => counts.get(list) ?? list.length;

/** An empty list in place of one that the platform hasn't sent. */
export const listLeftOut = (): never[] => {
  const none: never[] = [];
  leftOut.add(none);
  return none;
};

/** Whether the platform hasn't said how many entries there are. Ask before the list is mapped or filtered. */
export const isLeftOut = (list: readonly unknown[]): boolean => leftOut.has(list);

/** Remembers for what is left of a list what was sent. */
export const withSentCount = <Entry>(rest: Entry[], sent: readonly unknown[]): Entry[] => {
  if (rest.length < sentCount(sent)) counts.set(rest, sentCount(sent));
  if (isLeftOut(sent)) leftOut.add(rest);
  return rest;
};
