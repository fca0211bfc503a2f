import type { ImagePickerAsset } from 'expo-image-picker';

export interface PickedPicture {
  uri: string;
  mimeType: string;
  base64: string;
  /** In bytes. */
  size: number;
  /** In pixels. */
  width: number;
  height: number;
}

// With a quality given, iPhones hand over a JPEG whatever they keep.
const options = { mediaTypes: ['images' as const], base64: true, quality: 0.8 };

const toPicture = (assets: ImagePickerAsset[] | null): PickedPicture | undefined => {
  const [picture] = assets ?? [];
  if (!picture) return undefined;
  const { uri, base64, mimeType = 'image/jpeg', fileSize, width, height } = picture;
  if (!base64) throw new Error('The picture could not be read');
  return { uri, base64, mimeType, size: fileSize ?? Math.floor(base64.length * 0.75), width, height };
};

/** Lets the user choose a picture of the album; nothing when they leave without one. */
export const pickPicture = async (): Promise<PickedPicture | undefined> => {
  const { launchImageLibraryAsync } = await import('expo-image-picker');
  return toPicture((await launchImageLibraryAsync(options)).assets);
};

/** Lets the user take a picture with the camera; nothing when they leave without one. */
export const takePicture = async (): Promise<PickedPicture | undefined> => {
  const { launchCameraAsync } = await import('expo-image-picker');
  return toPicture((await launchCameraAsync(options)).assets);
};
