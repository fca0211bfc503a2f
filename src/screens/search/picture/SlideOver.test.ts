import { expect, it } from 'vitest';
import { SlideOver } from './SlideOver';

it.each([
  [200, 0, true],
  [50, 0, false],
  [50, 0.8, true],
  [300, -0.8, false],
])('a pull of %i points that ends at a speed of %d opens the picture: %s', (distance, speed, opens) => {
  const slide = new SlideOver();
  slide.travel = 800;
  expect(slide.isOpening(distance, speed)).toBe(opens);
});
