import { File } from 'expo-file-system';

/**
 * Cameras, albums and encoders return copies of pictures and videos. One that must not stay on the phone is deleted as
 * soon as it has been used.
 */
export const discardCopy = (uri: string): void => {
  try {
    new File(uri).delete();
  } catch {
    // It is deleted already, or was never a file.
  }
};
