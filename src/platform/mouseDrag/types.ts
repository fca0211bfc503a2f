/** Lets the mouse pull a scroll view sideways, as a finger does. `node` is the scroll view's own element. */
export type EnableMouseDrag = (node: unknown) => () => void;
