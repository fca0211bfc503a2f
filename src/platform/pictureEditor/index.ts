import { Image } from 'react-native';
import { normalizeUrl } from '../http/normalizeUrl';
import { discardCopy } from '../photos/discardCopy';
import { sizeOf } from '../photos/sizeOf';

export interface PixelSize {
  width: number;
  height: number;
}

export interface PixelBox extends PixelSize {
  /** Of the upper left corner. */
  x: number;
  y: number;
}

/** A new JPEG file. */
export interface EditedPicture extends PixelSize {
  uri: string;
  base64: string;
}

interface Edits {
  /** Applied before `resize`. */
  crop?: PixelBox;
  resize?: PixelSize;
  /** From 0 to 1. */
  quality?: number;
}

/** Bytes that Base64 may add at its end. */
const PADDING = 2;

/** In pixels. Fails where there is no picture. */
export const getPictureSize = (uri: string): Promise<PixelSize> =>
  new Promise((resolve, reject) =>
    Image.getSize(normalizeUrl(uri), (width, height) => resolve({ width, height }), reject),
  );

/** Crops, resizes and compresses a local or remote picture. */
export const editPicture = async (uri: string, { crop, resize, quality = 0.9 }: Edits): Promise<EditedPicture> => {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const edits = ImageManipulator.manipulate(normalizeUrl(uri));
  if (crop) edits.crop({ originX: crop.x, originY: crop.y, width: crop.width, height: crop.height });
  if (resize) edits.resize(resize);
  const drawn = await edits.renderAsync();
  const { base64 = '', ...file } = await drawn.saveAsync({ format: SaveFormat.JPEG, compress: quality, base64: true });
  const picture = { ...file, base64 };
  // Android reports nothing when the phone is full, and leaves a part of the file.
  if (sizeOf(picture) < Math.floor(base64.length * 0.75) - PADDING) {
    discardCopy(file.uri);
    throw new Error('手机存储空间不足，请清理后再试');
  }
  return picture;
};
