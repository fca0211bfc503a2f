import { cacheFiles } from '@/platform/files';
import { imageCache } from '@/platform/imageCache';
import { videoCache } from '@/platform/videoCache';

const memory = new Map<string, unknown>();

/** A small cache: in memory until the app ends, or in a file until the phone clears its caches. */
export const Cacher = {
  /** Returns the pending write; undefined for the memory. */
  set(key: string, value: unknown, inMemory = false): Promise<void> | undefined {
    if (!inMemory) return cacheFiles.write(key, typeof value === 'string' ? value : JSON.stringify(value));
    memory.set(key, value);
    return undefined;
  },

  /** Fails if there is no such file; invalid JSON returns null. */
  async get(key: string): Promise<unknown> {
    if (memory.has(key)) return memory.get(key);
    const text = await cacheFiles.read(key);
    try {
      return JSON.parse(text) as unknown;
    } catch (error) {
      console.log(error);
      return null;
    }
  },

  /** In bytes, with the videos. */
  getImageCacheSize: async (): Promise<number> => (await imageCache.getSize()) + (await videoCache.getSize()),

  clearImageCache: async (): Promise<boolean> => {
    const isCleared = await imageCache.clear();
    await videoCache.clear();
    return isCleared;
  },
};
