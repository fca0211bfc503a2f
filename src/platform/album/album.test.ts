import { expect, it, vi } from 'vitest';
import { album } from '.';

it('downloads from where the picture can be had', async () => {
  const fetch = vi.fn(async () => new Response('picture'));
  vi.stubGlobal('fetch', fetch);
  vi.spyOn(URL, 'createObjectURL').mockReturnValue('blob:1');
  expect(await album.download('//img.tavo.test/a.jpg', 'jpg')).toMatch(/^blob:1#.*\.jpg$/);
  expect(fetch).toHaveBeenCalledWith('https://img.tavo.test/a.jpg');
});
