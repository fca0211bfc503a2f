import { afterAll, expect, it, vi } from 'vitest';
import * as pictureEditor from '../pictureEditor';
import type { Album } from './types';
import { album } from '.';

/** Past the browser's version, which stands first here. */
const onPhones = './index.ts';

afterAll(() => {
  vi.doUnmock('expo-file-system');
  vi.doUnmock('expo-media-library');
});

it('downloads from where the picture can be had', async () => {
  const fetch = vi.fn(async () => new Response('picture'));
  vi.stubGlobal('fetch', fetch);
  vi.spyOn(URL, 'createObjectURL').mockReturnValue('blob:1');
  expect(await album.download('//img.tavo.test/a.jpg', 'jpg')).toMatch(/^blob:1#.*\.jpg$/);
  expect(fetch).toHaveBeenCalledWith('https://img.tavo.test/a.jpg');
});

it('saves a picture as a JPEG where iPhones refuse it as it is', async () => {
  const saved: string[] = [];
  const create = async (file: string): Promise<void> => {
    if (file === 'webp.jpg') throw new Error('PHPhotosErrorDomain error 3302');
    saved.push(file);
  };
  class File {
    delete = vi.fn();
  }
  vi.doMock('expo-file-system', () => ({ File, Paths: {} }));
  vi.doMock('expo-media-library', () => ({ Asset: { create } }));
  vi.spyOn(pictureEditor, 'editPicture').mockResolvedValue({ uri: 'new.jpg', base64: '', width: 1, height: 1 });
  const { album: phones } = (await import(onPhones)) as { album: Album };
  await phones.addAndDelete('webp.jpg');
  expect(saved).toEqual(['new.jpg']);
});
