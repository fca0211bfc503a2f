import { expect, it } from 'vitest';
import type { Box } from '@/utils/image/cropGeometry';
import { boxIn, drag, frameOf, type Handle } from './frame';

const size = { width: 300, height: 400 };
const frame: Box = [50, 100, 250, 300];

it.each<[Handle, number, number, Box]>([
  ['center', 20, -30, [70, 70, 270, 270]],
  ['center', 90, 500, [100, 200, 300, 400]],
  ['left_top', -80, 10, [0, 110, 250, 300]],
  ['right_bottom', -190, 500, [50, 100, 110, 400]],
  ['left_bottom', 190, -190, [190, 100, 250, 160]],
  ['right_top', 20, -20, [50, 80, 270, 300]],
])('dragged at %s by %d, %d stays in the picture and can be held', (handle, dx, dy, after) => {
  expect(drag(frame, handle, dx, dy, size)).toEqual(after);
});

it('lies around a part of the picture, and says in pixels what it holds', () => {
  expect(frameOf([100, 40, 300, 240], 2, size)).toEqual([50, 20, 150, 120]);
  expect(frameOf([0, 760, 20, 800], 2, size)).toEqual([0, 340, 60, 400]);
  expect(boxIn([30, 40.2, 270, 360], 2)).toEqual([60, 80, 540, 720]);
});
