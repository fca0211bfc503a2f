import type { PixelSize } from '@/platform/pictureEditor';
import type { Box } from '@/utils/image/cropGeometry';

/* The frame around what is searched: left, top, right and bottom in points of the picture as it is shown. */

/** What is dragged: a corner, or the whole frame. */
export const handles = ['center', 'left_top', 'right_top', 'left_bottom', 'right_bottom'] as const;
export type Handle = (typeof handles)[number];

/** The least width and height of a frame. */
const MIN_SIZE = 60;

const clamp = (value: number, least: number, most: number): number => Math.min(Math.max(value, least), most);

/** The frame after a drag that began with `frame`: it follows the finger as far as the picture goes. */
export const drag = (frame: Box, handle: Handle, dx: number, dy: number, { width, height }: PixelSize): Box => {
  const [x1, y1, x2, y2] = frame;
  if (handle === 'center') {
    const [right, down] = [clamp(dx, -x1, width - x2), clamp(dy, -y1, height - y2)];
    return [x1 + right, y1 + down, x2 + right, y2 + down];
  }
  const [side, end] = handle.split('_');
  const [least, lowest] = [Math.min(MIN_SIZE, width), Math.min(MIN_SIZE, height)];
  return [
    side === 'left' ? clamp(x1 + dx, 0, x2 - least) : x1,
    end === 'top' ? clamp(y1 + dy, 0, y2 - lowest) : y1,
    side === 'right' ? clamp(x2 + dx, x1 + least, width) : x2,
    end === 'bottom' ? clamp(y2 + dy, y1 + lowest, height) : y2,
  ];
};

/** Widens a span that is too small to be dragged, within the picture. */
const widen = (from: number, to: number, whole: number): [number, number] => {
  const length = Math.min(Math.max(to - from, MIN_SIZE), whole);
  const start = clamp((from + to - length) / 2, 0, whole - length);
  return [start, start + length];
};

/** The frame around a part of the picture. */
export const frameOf = (box: Box, pixelsPerPoint: number, { width, height }: PixelSize): Box => {
  const [left, top, right, bottom] = box.map((pixels) => pixels / pixelsPerPoint) as Box;
  const [[x1, x2], [y1, y2]] = [widen(left, right, width), widen(top, bottom, height)];
  return [x1, y1, x2, y2];
};

export const boxIn = (frame: Box, pixelsPerPoint: number): Box =>
  frame.map((points) => Math.round(points * pixelsPerPoint)) as Box;
