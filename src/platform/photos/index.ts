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

const toPictures = (assets: ImagePickerAsset[] | null): PickedPicture[] =>
  (assets ?? []).map(({ uri, base64, mimeType = 'image/jpeg', fileSize, width, height }) => {
    // A browser goes by the name: behind it may be any file.
    if (!base64 || !width || !height) throw new Error('The picture could not be read');
    return { uri, base64, mimeType, size: fileSize ?? Math.floor(base64.length * 0.75), width, height };
  });

/** Lets the user choose pictures of the album, at most so many; none when they leave without one. */
export const pickPictures = async (most: number): Promise<PickedPicture[]> => {
  const { launchImageLibraryAsync } = await import('expo-image-picker');
  const several = { allowsMultipleSelection: most > 1, selectionLimit: most, orderedSelection: true };
  const { assets } = await launchImageLibraryAsync({ ...options, ...several });
  // A browser knows no limit.
  return toPictures(assets).slice(0, most);
};

/** Lets the user choose a picture of the album; nothing when they leave without one. */
export const pickPicture = async (): Promise<PickedPicture | undefined> => (await pickPictures(1))[0];

export interface PickedFilm {
  uri: string;
  /** In bytes; 0 where the phone doesn't tell. */
  size: number;
}

/** Lets the user choose a film of the album; nothing when they leave without one. */
export const pickFilm = async (): Promise<PickedFilm | undefined> => {
  const { launchImageLibraryAsync, VideoExportPreset } = await import('expo-image-picker');
  const { assets } = await launchImageLibraryAsync({
    mediaTypes: ['videos'],
    videoExportPreset: VideoExportPreset.HighestQuality,
  });
  const [film] = assets ?? [];
  return film && { uri: film.uri, size: film.fileSize ?? 0 };
};

/** Lets the user take a picture with the camera; nothing when they leave without one. */
export const takePicture = async (): Promise<PickedPicture | undefined> => {
  const { launchCameraAsync } = await import('expo-image-picker');
  return toPictures((await launchCameraAsync(options)).assets)[0];
};
