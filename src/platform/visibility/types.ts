/** Tells when a view comes into sight and when it is scrolled away; gives the end of it. */
export type ObserveVisibility = (node: unknown, onChange: (isInSight: boolean) => void) => () => void;
