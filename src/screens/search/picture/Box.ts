/** Left, top, right and bottom in pixels of the picture. */
export type Box = [x1: number, y1: number, x2: number, y2: number];
