import { paintSteps } from './paintSteps';
import type { DrawView } from './types';

/** Milliseconds of each frame for this work, so that the page stays responsive. */
const SHARE = 6;

const nextFrame = (): Promise<unknown> => new Promise(requestAnimationFrame);

export const drawView = (async (view, { quality, maxHeight: highest = Infinity }) => {
  const element = view as unknown as HTMLElement;
  const { width, height } = element.getBoundingClientRect();
  const scale = devicePixelRatio * Math.min(1, highest / height);
  const canvas = new OffscreenCanvas(Math.round(width * scale), Math.round(height * scale));
  const context = canvas.getContext('2d');
  if (!context) throw new Error('图片生成失败');
  context.scale(scale, scale);
  let begun = performance.now();
  for (const paint of paintSteps(element)) {
    await paint(context);
    if (performance.now() - begun < SHARE) continue;
    await nextFrame();
    begun = performance.now();
  }
  const picture = await canvas.convertToBlob({ type: 'image/jpeg', quality });
  return `${URL.createObjectURL(picture)}#tavo-${Date.now()}.jpg`;
}) satisfies DrawView;
