import { File } from 'expo-file-system';

/** Cameras and albums hand over copies. One that must not stay on the phone goes as soon as it has served. */
export const discardPicture = (uri: string): void => {
  try {
    new File(uri).delete();
  } catch {
    // It has gone already, or never was a file.
  }
};
