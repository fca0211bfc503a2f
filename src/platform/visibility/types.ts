/** Calls back when a view becomes visible or is scrolled away; returns a function that stops that. */
export type ObserveVisibility = (node: unknown, onChange: (isInSight: boolean) => void) => () => void;
