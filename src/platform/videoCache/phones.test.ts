import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { givenBack } from '../video/givenBack';
import type * as cache from './index';

/** Past the browser's version, which stands first here. */
const phones = './index.ts';

const REFUSED = 'Cannot clear cache while there are active players';

/** As `VideoCache.kt` does it: what it makes room for still counts what was cleared, until it gets its size anew. */
const phone = { isPlaying: false, size: 0, counted: 0 };

const change = (how: () => void) => async (): Promise<void> => {
  if (phone.isPlaying) throw new Error(REFUSED);
  how();
};

let videoCache: typeof cache.videoCache;

beforeEach(async () => {
  Object.assign(phone, { isPlaying: false, size: 5, counted: 5 });
  vi.doMock('react-native', () => ({ Platform: { OS: 'android' } }));
  vi.doMock('expo-video', () => ({
    getCurrentVideoCacheSize: () => phone.size,
    clearVideoCacheAsync: change(() => (phone.size = 0)),
    setVideoCacheSizeAsync: change(() => (phone.counted = phone.size)),
  }));
  ({ videoCache } = (await import(phones)) as typeof cache);
});
afterEach(() => {
  vi.doUnmock('react-native');
  vi.doUnmock('expo-video');
});

it('clears the videos once all players are given back, and fails while one isn’t', async () => {
  phone.isPlaying = true;
  await expect(videoCache.clear()).rejects.toThrow(REFUSED);
  const stop = givenBack.subscribe(() => setTimeout(() => (phone.isPlaying = !givenBack.get()), 60));
  await videoCache.clear();
  expect([await videoCache.getSize(), phone.counted, givenBack.get()]).toEqual([0, 0, false]);
  stop();
});
