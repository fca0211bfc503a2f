import { expect, it, vi } from 'vitest';
import { Toast } from '@/components/overlay/Toast';
import { PictureUploads, uploadObstacle } from './PictureUploads';

class Uploads extends PictureUploads {
  constructor(private readonly failure: string) {
    super(() => undefined, 'a form');
  }
  protected override store = (): Promise<string> => Promise.reject(new Error(this.failure));
}

/** Expo's words where Android and an iPhone have no space left for a photo, and where a picture is just broken. */
it.each([
  [
    "…has been rejected.\n→ Caused by: Failed to write EXIF data to file 'file:///a.jpg",
    ['手机存储空间不足，请清理后再试'],
  ],
  ['Writing image data to the file has failed: …', ['手机存储空间不足，请清理后再试']],
  ["…has been rejected.\n→ Caused by: Failed to read a file 'file:///a.jpg", []],
])('keeps a picture that failed, and says so where the phone is full: %s', async (failure, words) => {
  vi.spyOn(console, 'log').mockReturnValue();
  const said = vi.spyOn(Toast, 'fail').mockReturnValue(undefined as never);
  const uploads = new Uploads(failure);
  uploads.add([{ uri: 'a', mimeType: 'image/jpeg', base64: '', size: 1, width: 1, height: 1 }]);
  await vi.waitFor(() => expect(uploadObstacle(uploads.list)).toMatch('上传失败'));
  expect(said.mock.calls.map(([text]) => text)).toEqual(words);
});
