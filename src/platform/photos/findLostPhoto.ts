import { Directory, File, Paths } from 'expo-file-system';

/**
 * The address of a photo that was taken since a time, in milliseconds of the phone's clock, while Android had ended the
 * app. The picker has forgotten it (https://github.com/expo/expo/issues/43913), but its file is still there.
 */
export const findLostPhoto = (since: number): string | undefined => {
  const folder = new Directory(Paths.cache, 'ImagePicker');
  const photos = (folder.exists ? folder.list() : []).flatMap((file) => {
    const time = file instanceof File && file.size > 0 ? (file.modificationTime ?? 0) : 0;
    return time > since ? [{ time, uri: file.uri }] : [];
  });
  return photos.sort((one, other) => other.time - one.time)[0]?.uri;
};
