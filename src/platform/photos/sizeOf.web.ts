import type { ImagePickerAsset } from 'expo-image-picker';

/** In bytes. The browser returns the file itself. */
export const sizeOf = ({ fileSize, base64 }: Pick<ImagePickerAsset, 'uri' | 'fileSize' | 'base64'>): number =>
  fileSize ?? Math.floor((base64?.length ?? 0) * 0.75);
