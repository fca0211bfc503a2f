import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { clearUserData } from '@/utils/user/clearUserData';
import { pickPicture, pickVideo, recoverPendingPictures, takePicture } from '.';

const photo = { uri: 'file:///photo.jpg', base64: 'AAAA', width: 3, height: 4 };

beforeEach(async () => {
  vi.doMock('expo-image-picker', () => ({
    // Android ends the app behind its camera.
    launchCameraAsync: () => new Promise(() => undefined),
    launchImageLibraryAsync: async () => ({ assets: null }),
    getPendingResultAsync: async () => ({ assets: [photo] }),
    VideoExportPreset: {},
  }));
  void takePicture('a post');
  await vi.waitFor(() => expect(localStorage.getItem('photos/open_for')).toContain('a post'));
});

afterAll(() => {
  vi.doUnmock('expo-image-picker');
});

it.each<[string, number, () => unknown]>([
  ['comes back to its form', 1, () => undefined],
  ['stays away once something else was looked for in the album', 0, pickPicture],
  ['stays away once a video was', 0, pickVideo],
  ['stays away from the next user’s form', 0, clearUserData],
])('a photo that was taken while Android had ended the app %s', async (_what, count, happen) => {
  await happen();
  expect(await recoverPendingPictures('a post')).toHaveLength(count);
});
