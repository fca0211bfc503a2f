import { expect, it } from 'vitest';
import { hidesPlaceholder } from './hidesPlaceholder';

const square = { width: 185.5, height: 185.5 };

it.each([
  [true, 'a square photo in a square', 'goods.jpg_400x400.jpg_.webp', 'contain', { width: 400, height: 400 }],
  [true, 'a cropped photo', 'goods.JPG', 'cover', { width: 400, height: 300 }],
  [false, 'a wide photo, which leaves stripes', 'goods.jpg', 'contain', { width: 400, height: 300 }],
  [false, 'a drawing, which may be transparent', 'badge.png', 'cover', { width: 400, height: 400 }],
  [false, 'a picture of unknown size', 'goods.jpg', 'cover', undefined],
] as const)('%s for %s', (isHidden, _what, uri, fit, picture) => {
  expect(hidesPlaceholder(picture, { uri, fit, ...square })).toBe(isHidden);
});
