import type { LottieAnimation } from './types';

const CHANNELS = [1, 3, 5];
const PAINTS = new Set(['fl', 'st']);

/** A copy of the animation in which every fill and stroke has the one colour (#RRGGBB). */
export const tint = (source: LottieAnimation, colour: string): LottieAnimation => {
  const channels = CHANNELS.map((start) => Number.parseInt(colour.slice(start, start + 2), 16) / 255);
  const painted = { a: 0, k: [...channels, 1] };
  return JSON.parse(
    JSON.stringify(source, (_key, value: unknown) => {
      const isPaint = typeof value === 'object' && value !== null && 'ty' in value && PAINTS.has(value.ty as string);
      return isPaint ? { ...value, c: painted } : value;
    }),
  ) as LottieAnimation;
};
