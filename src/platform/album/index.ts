import { File, Paths } from 'expo-file-system';
import type { Album } from './types';

let count = 0;

export const album = {
  download: async (address, extension, onProgress?) => {
    count += 1;
    const place = new File(Paths.cache, `album-${Date.now()}-${count}.${extension}`);
    const { uri } = await File.downloadFileAsync(address, place, {
      // The size is -1 where the server doesn't tell it.
      onProgress: ({ bytesWritten, totalBytes }) => totalBytes > 0 && onProgress?.(bytesWritten / totalBytes),
    });
    return uri;
  },
  keep: async (file) => {
    const { Asset } = await import('expo-media-library');
    try {
      await Asset.create(file);
    } finally {
      new File(file).delete();
    }
  },
} satisfies Album;
