import { getClosestValue } from '@/components/image/ImageSize';

/** The picture widths that the CDN is asked for. */
const DescImageSizeSteps: readonly number[] = [240, 360, 450, 620];

const LARGEST = 620;

export const getSquareSize = (size: number): number => {
  if (DescImageSizeSteps.includes(size)) return size;
  return size >= LARGEST ? LARGEST : getClosestValue(size, DescImageSizeSteps);
};
