import { AppState } from 'react-native';
import type { getVideoMetaData, VideoCompressorType } from 'react-native-compressor';
import type { VideoFiles } from './types';

export interface Compressor {
  getVideoMetaData: typeof getVideoMetaData;
  Video: Pick<VideoCompressorType, 'compress' | 'cancelCompression'>;
}

const nameOf = (path: string): string | undefined => path.split('/').at(-1);

const untilAppIsInFront = (): Promise<void> =>
  new Promise((resolve) => {
    if (AppState.currentState === 'active') return resolve();
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      subscription.remove();
      resolve();
    });
  });

/** Imported on first use, because the package throws on import in a build without its native module. */
export const createVideoFiles = (load: () => Promise<Compressor>): VideoFiles => ({
  getInfo: async (file) => {
    const { duration, width, height } = await (await load()).getVideoMetaData(file);
    return { duration, width, height };
  },
  compress: async (file, { width, height }, onProgress, signal) => {
    const { Video } = await load();
    let cancel = (): void => undefined;
    const compress = (): Promise<string> =>
      Video.compress(
        file,
        {
          // Its other method takes sizes and rates as given, and many phones can't write a video with an odd side.
          compressionMethod: 'auto',
          maxSize: Math.round(Math.max(width, height)),
          getCancellationId: (id) => (cancel = () => Video.cancelCompression(id)),
        },
        onProgress,
      );
    const onAbort = (): void => cancel();
    signal?.addEventListener('abort', onAbort);
    try {
      // On iPhones it answers with the original when another app has interrupted it, and can do nothing behind that one.
      for (let attempt = 0; attempt < 2 && !signal?.aborted; attempt += 1) {
        const copy = await compress();
        if (nameOf(copy) !== nameOf(file)) return copy;
        await untilAppIsInFront();
      }
      throw new Error('视频处理被中断，请重新上传');
    } finally {
      signal?.removeEventListener('abort', onAbort);
    }
  },
});
