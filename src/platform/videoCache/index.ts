import { clearVideoCacheAsync, getCurrentVideoCacheSize, setVideoCacheSizeAsync } from 'expo-video';
import { Platform } from 'react-native';
import type { VideoCache } from './types';

const LIMIT = 300 * 1024 * 1024;

/** iPhones keep none (`src/platform/video`). */
const hasVideos = Platform.OS === 'android';

/** expo-video never touches the files of an open player: it refuses instead. */
const unlessOpen = (change: Promise<void>): Promise<void> =>
  change.catch((error: unknown) => console.log('视频缓存正在使用', error));

const limit = async (): Promise<void> => {
  if (hasVideos) await unlessOpen(setVideoCacheSizeAsync(LIMIT));
};

export const videoCache = {
  limit,
  getSize: async () => (hasVideos ? getCurrentVideoCacheSize() : 0),
  clear: async () => {
    if (!hasVideos) return;
    await unlessOpen(clearVideoCacheAsync());
    // Otherwise what was cleared still counts, and the player hangs where it would make room.
    await limit();
  },
} satisfies VideoCache;
