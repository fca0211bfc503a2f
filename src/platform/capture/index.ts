import { PixelRatio, type View } from 'react-native';
import { captureRef } from 'react-native-view-shot';
import type { Capture } from './types';

const measure = (view: View): Promise<{ width: number; height: number }> =>
  new Promise((resolve) => view.measure((_x, _y, width, height) => resolve({ width, height })));

/** Nothing for a view that fits: it keeps its own size. */
const sizeWithin = async (view: View, highest: number) => {
  const { width, height } = await measure(view);
  if (height <= highest) return {};
  const scale = (highest / height) * PixelRatio.get();
  return { width: width * scale, height: height * scale };
};

export const capture = (async (view, { quality, highest = Infinity }) => {
  const size = await sizeWithin(view, highest);
  const file = await captureRef(view, { format: 'jpg', quality, result: 'tmpfile', ...size });
  return file.startsWith('/') ? `file://${file}` : file;
}) satisfies Capture;
