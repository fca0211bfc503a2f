import type { getVideoMetaData, VideoCompressorType } from 'react-native-compressor';
import type { VideoFiles } from './types';

export interface Compressor {
  getVideoMetaData: typeof getVideoMetaData;
  Video: Pick<VideoCompressorType, 'compress'>;
}

/** Imported on first use, because the package throws on import in a build without its native module. */
export const createVideoFiles = (load: () => Promise<Compressor>): VideoFiles => ({
  getInfo: async (file) => {
    const { duration, width, height } = await (await load()).getVideoMetaData(file);
    return { duration, width, height };
  },
  compress: async (file, { width, height }, onProgress) => {
    const { Video } = await load();
    // Its other method takes sizes and rates as given, and many phones can't write a video with an odd side.
    return Video.compress(
      file,
      { compressionMethod: 'auto', maxSize: Math.round(Math.max(width, height)) },
      onProgress,
    );
  },
});
