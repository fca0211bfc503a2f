import { PixelRatio, type View } from 'react-native';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import type { DrawView } from './types';

/** Past the browser's version, which stands first here. */
const phones = './drawView.ts';

const captureRef = vi.fn();
const resize = vi.fn();

let drawView: DrawView;

beforeEach(async () => {
  captureRef.mockReset().mockResolvedValue('/tmp/whole.jpg');
  resize.mockReset();
  vi.doMock('react-native-view-shot', () => ({ captureRef }));
  const saveAsync = async () => ({ uri: 'file:///smaller.jpg', base64: '' });
  vi.doMock('expo-image-manipulator', () => ({
    SaveFormat: {},
    ImageManipulator: { manipulate: () => ({ resize, renderAsync: async () => ({ saveAsync }) }) },
  }));
  ({ drawView } = (await import(phones)) as { drawView: DrawView });
});

afterAll(() => {
  vi.doUnmock('react-native-view-shot');
  vi.doUnmock('expo-image-manipulator');
});

const viewOf = (height: number): View =>
  ({ measure: (tell: (...box: number[]) => void) => tell(0, 0, 300, height) }) as unknown as View;

it.each([
  [2000, 'file:///tmp/whole.jpg', undefined],
  [4000, 'file:///smaller.jpg', { width: 150 * PixelRatio.get(), height: 2000 * PixelRatio.get() }],
])('a view %d high is drawn whole, and only its picture becomes smaller', async (height, file, size) => {
  expect(await drawView(viewOf(height), { quality: 0.9, maxHeight: 2000 })).toBe(file);
  const [, options] = captureRef.mock.lastCall ?? [];
  expect(options).toMatchObject({ useRenderInContext: true });
  expect(options).not.toHaveProperty('height');
  expect(resize.mock.lastCall?.[0]).toEqual(size);
});
