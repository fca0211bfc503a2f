import type { PixelSize } from '../../platform/pictureEditor';

/** Pixels. The object storage makes no thumbnail of a picture with a longer side. */
const LONGEST = 30_000;

/**
 * By how much a picture's sides may be divided, so that the longer one keeps `longer` pixels and the shorter one
 * `shorter`: long screenshots must stay readable.
 */
export const largestReduction = ({ width, height }: PixelSize, longer: number, shorter: number): number => {
  const [least, most] = [Math.min(width, height), Math.max(width, height)];
  return Math.max(Math.min(most / longer, least / shorter), most / LONGEST);
};
