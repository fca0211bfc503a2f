import { Resvg } from '@resvg/resvg-js';

/** Red, green and blue up to 255. */
export type Rgb = readonly [number, number, number];

/** Left, top, right and bottom. */
export type Area = readonly [x1: number, y1: number, x2: number, y2: number];

/** A picture scaled down for analysis. */
export interface Pixels {
  width: number;
  height: number;
  at: (x: number, y: number) => Rgb;
  /** Pixels of the picture itself to one of these. */
  scale: number;
}

const SIDE = 64;
/** Large enough to recognise each of several objects in a photo. */
const PHOTO_SIDE = 128;
const font = { loadSystemFonts: false };

export const drawPixels = (svg: string, width: number, height = width, side = SIDE): Pixels => {
  const mode = width > height ? 'width' : 'height';
  const drawn = new Resvg(svg, { fitTo: { mode, value: side }, font }).render();
  const { pixels } = drawn;
  const at = (x: number, y: number): Rgb => {
    const start = (y * drawn.width + x) * 4;
    return [pixels[start] ?? 0, pixels[start + 1] ?? 0, pixels[start + 2] ?? 0];
  };
  return { width: drawn.width, height: drawn.height, at, scale: width / drawn.width };
};

/** Decodes an uploaded photo; undefined if the file is no picture. */
export const readPixels = (file: Uint8Array, type: string): Pixels | undefined => {
  const image = `<image href="data:${type};base64,${Buffer.from(file).toString('base64')}"/>`;
  const svg = (viewBox: string) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${viewBox}">${image}</svg>`;
  const size = new Resvg(svg('0 0 1 1'), { font }).getBBox();
  return size && drawPixels(svg(`0 0 ${size.width} ${size.height}`), size.width, size.height, PHOTO_SIDE);
};
