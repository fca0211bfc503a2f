/** Tells when a view comes into sight and when it is scrolled away; gives the end of it. */
export type WatchSight = (node: unknown, tell: (isInSight: boolean) => void) => () => void;
