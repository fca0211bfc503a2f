import type { PictureProps, PictureSize } from './types';

interface Box extends PictureSize {
  uri: string;
  fit: PictureProps['fit'];
}

/** A photo that fills its box hides the placeholder, which then needn't be removed. Thumbnails end with `.jpg_.webp`. */
export const hidesPlaceholder = (picture: PictureSize | undefined, { uri, fit, width, height }: Box): boolean => {
  if (!picture || !/\.jpe?g/i.test(uri)) return false;
  const hasSameShape = picture.width * height === picture.height * width;
  return fit === 'cover' || fit === 'fill' || (fit === 'contain' && hasSameShape);
};
