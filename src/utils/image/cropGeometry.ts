/** Left, top, right and bottom in pixels of the picture. */
export type Box = [x1: number, y1: number, x2: number, y2: number];

/** One part of a picture that can be searched. */
export interface ImageFragment {
  type?: 'FULL_IMAGE';
  box?: Box;
  /** A local picture of the part. */
  imagePath?: string;
}

interface Size {
  width: number;
  height: number;
}

interface Point {
  x: number;
  y: number;
}

/** The views that make up the crop box's shadow frame, in points of the screen. */
export interface CropLayout {
  centerBlock?: Size;
  leftBlock?: Pick<Size, 'width'>;
  topBlock?: Pick<Size, 'height'>;
}

export interface CropAxis {
  size: Size;
  axisLeftTop: Point;
  axisRightBottom: Point;
}

/** A centred square whose side is this fraction of the width, cropped where the picture is lower. */
export const getBoxByPercentage = (fraction: number, width: number, height: number): Box => {
  const side = width * fraction;
  const x1 = (width - side) / 2;
  const y1 = Math.max(0, (height - side) / 2);
  return [x1, y1, x1 + side, Math.min(height, y1 + side)];
};

/** The crop box in the picture's coordinates. `gain` is pixels per point. */
export const parseImageAxis = (layout: CropLayout, imageUri?: string, gain = 1): CropAxis | undefined => {
  const { centerBlock, leftBlock, topBlock } = layout;
  if (!imageUri || !centerBlock || !leftBlock || !topBlock) return undefined;
  const toPixels = (points: number): number => Math.round(points * gain);
  const size = { width: toPixels(centerBlock.width), height: toPixels(centerBlock.height) };
  const axisLeftTop = { x: toPixels(leftBlock.width), y: toPixels(topBlock.height) };
  return { size, axisLeftTop, axisRightBottom: { x: axisLeftTop.x + size.width, y: axisLeftTop.y + size.height } };
};

/** The index of the last part with exactly this box, -1 without one. */
export const checkImageFragmentMatch = (fragments: readonly ImageFragment[], box?: Box): number =>
  box?.length ? fragments.findLastIndex((fragment) => fragment.box?.join() === box.join()) : -1;

export const calcImageCropDataByBox = ([x1, y1, x2, y2]: Box): { offset: Point; size: Size } => ({
  offset: { x: x1, y: y1 },
  size: { width: x2 - x1, height: y2 - y1 },
});
