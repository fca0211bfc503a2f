import { act, render } from '@testing-library/react';
import { Animated } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import { androidPhone, showAndroidPictures } from '@/tests/androidPictures';
import { PictureView } from '../viewer/PictureView';
import { AutoSizeMode, ImageExtra } from './ImageExtra';

beforeEach(async () => {
  vi.useFakeTimers();
  await showAndroidPictures();
});

const settle = async (): Promise<void> => {
  for (let frame = 0; frame < 12; frame += 1) await act(() => vi.advanceTimersByTimeAsync(16));
};

const SHAPES = ['1600x1200', '1200x1600', '1920x1080', '1080x1920', '750x563', '710x280', '790x6000', '790x12000'];

it.each([
  ['a chat', 'cover', 200, [40, 300]],
  ['a notice', 'contain', 342, undefined],
  ['a page', 'contain', 393, undefined],
] as const)('pictures of %s stop changing their height', async (_place, fit, width, heights) => {
  const restless: string[] = [];
  for (const density of [2, 2.625, 2.75, 3]) {
    for (const shape of SHAPES) {
      const [wide = 0, high = 0] = shape.split('x').map(Number);
      Object.assign(androidPhone, { density, picture: { width: wide, height: high }, copies: [] });
      const { unmount } = render(
        <ImageExtra
          source={`https://a.test/${shape}.jpg`}
          useOriginal
          autoSizeMode={AutoSizeMode.height}
          resizeMode={fit}
          heights={heights}
          style={{ width }}
        />,
      );
      await settle();
      expect(androidPhone.copies.length).toBeGreaterThan(0);
      if (androidPhone.copies.length > 3) restless.push(`${shape} at ${density}`);
      unmount();
    }
  }
  expect(restless).toEqual([]);
});

it.each([
  ['a long picture in full, for zooming', { width: 790, height: 6000 }, { width: 790, height: 6000 }],
  ['a photo as large as the window', { width: 3000, height: 4000 }, { width: 1080, height: 1440 }],
])('the viewer loads %s', async (_name, picture, loaded) => {
  Object.assign(androidPhone, { density: 3, picture, copies: [] });
  const transform = { scale: new Animated.Value(1), x: new Animated.Value(0), y: new Animated.Value(0) };
  const window = { width: 360, height: 800 };
  render(<PictureView url="https://a.test/1.jpg" window={window} transform={transform} onSize={() => undefined} />);
  await settle();
  expect(androidPhone.copies.at(-1)).toEqual(loaded);
});
