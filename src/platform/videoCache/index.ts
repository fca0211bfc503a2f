import { clearVideoCacheAsync, getCurrentVideoCacheSize, setVideoCacheSizeAsync } from 'expo-video';
import { Platform } from 'react-native';
import { withoutPlayers } from '../video/givenBack';
import type { VideoCache } from './types';

const LIMIT = 300 * 1024 * 1024;

/** iPhones keep none (`src/platform/video`). */
const hasVideos = Platform.OS === 'android';

const TRIES = 20;
/** Milliseconds. React gives players back a moment later. */
const PAUSE = 50;

/** expo-video deletes no video while there is any player, and refuses instead. */
const clear = async (tries = TRIES): Promise<void> => {
  try {
    await clearVideoCacheAsync();
    // Otherwise what was cleared still counts, and the player hangs where it would make room.
    await setVideoCacheSizeAsync(LIMIT);
  } catch (error) {
    if (tries === 1) throw error;
    await new Promise((resolve) => setTimeout(resolve, PAUSE));
    await clear(tries - 1);
  }
};

export const videoCache = {
  limit: async () => {
    if (hasVideos) await setVideoCacheSizeAsync(LIMIT).catch((error: unknown) => console.log('视频正在播放', error));
  },
  getSize: async () => (hasVideos ? getCurrentVideoCacheSize() : 0),
  clear: async () => {
    if (hasVideos) await withoutPlayers(clear);
  },
} satisfies VideoCache;
