/** On phones a finger drags. */
export const dragKeys = (_onDrag: (dx: number, dy: number) => void): object => ({});
