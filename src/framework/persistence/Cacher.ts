import { cacheFiles } from '../../platform/files';
import { imageCache } from '../../platform/imageCache';

const memory = new Map<string, unknown>();

/** A small cache: in memory for this run, or a file that lasts until the phone clears its caches. */
export const Cacher = {
  /** Gives the pending write, or nothing for the memory. */
  set(key: string, value: unknown, inMemory = false): Promise<void> | undefined {
    if (!inMemory) return cacheFiles.write(key, typeof value === 'string' ? value : JSON.stringify(value));
    memory.set(key, value);
    return undefined;
  },

  /** Fails where there is no such file; what isn't JSON gives null. */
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

  /** In bytes. */
  getImageCacheSize: (): Promise<number> => imageCache.getSize(),

  clearImageCache: (): Promise<boolean> => imageCache.clear(),
};
