const counts = new WeakMap<readonly unknown[], number>();

/**
 * How many entries of a list the platform has sent: unreadable ones aren't in it. Ask before the list is mapped or
 * filtered: the new one doesn't know.
 */
export const sentCount = (list: readonly unknown[]): number => counts.get(list) ?? list.length;

/** Remembers for what is left of a list how many entries were sent. */
export const withSentCount = <Entry>(rest: Entry[], sent: readonly unknown[]): Entry[] => {
  if (rest.length < sentCount(sent)) counts.set(rest, sentCount(sent));
  return rest;
};
