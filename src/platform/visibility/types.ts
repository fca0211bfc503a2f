/** Calls back when a view becomes visible or is scrolled away; returns the function that unsubscribes. */
export type ObserveVisibility = (node: unknown, onChange: (isInSight: boolean) => void) => () => void;
