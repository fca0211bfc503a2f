import { PixelRatio, type View } from 'react-native';
import { captureRef } from 'react-native-view-shot';
import { discardCopy } from '../photos/discardCopy';
import { editPicture } from '../pictureEditor';
import type { DrawView } from './types';

/** Milliseconds until a phone has drawn what was rendered last, or a picture that has just loaded. */
const DRAW_TIME = 100;

const measure = (view: View): Promise<{ width: number; height: number }> =>
  new Promise((resolve) => view.measure((_x, _y, width, height) => resolve({ width, height })));

const draw = async (view: View, quality: number): Promise<string> => {
  // Without `useRenderInContext`, iPhones leave long views blank and return sizes in points where Android returns
  // pixels.
  const file = await captureRef(view, { format: 'jpg', quality, result: 'tmpfile', useRenderInContext: true });
  return file.startsWith('/') ? `file://${file}` : file;
};

export const drawView = (async (view, { quality, maxHeight: highest = Infinity }) => {
  await new Promise((resolve) => setTimeout(resolve, DRAW_TIME));
  const { width, height } = await measure(view);
  if (height <= highest) return draw(view, quality);
  const whole = await draw(view, 1);
  const scale = (highest / height) * PixelRatio.get();
  const resize = { width: Math.round(width * scale), height: Math.round(height * scale) };
  try {
    return (await editPicture(whole, { resize, quality })).uri;
  } finally {
    discardCopy(whole);
  }
}) satisfies DrawView;
