import type { PickedPicture } from '@/platform/photos';

/** A picture from the camera or the album. */
export interface PickedImage {
  /** Of the local file. */
  path: string;
  mime: string;
  /** Base64. */
  data: string;
  /** In bytes. */
  size?: number;
  /** In pixels. */
  width: number;
  height: number;
}

/** A picture that was encoded again. */
export interface Base64Image {
  /** The original. */
  image: PickedImage;
  data: string;
  path: string;
  mime?: string;
}

export const toPickedImage = ({ uri, mimeType, base64, ...size }: PickedPicture): PickedImage => ({
  path: uri,
  mime: mimeType,
  data: base64,
  ...size,
});
