import { AppState } from 'react-native';
import { expect, it, vi } from 'vitest';
import { createVideoFiles, type Compressor } from './createVideoFiles';

type Compress = Compressor['Video']['compress'];

const withCompressor = (compress: Compress, cancelCompression = vi.fn()) =>
  createVideoFiles(async () => ({ Video: { compress, cancelCompression }, getVideoMetaData: vi.fn() })).compress;

it.each([
  { width: 1280, height: 720 },
  { width: 720, height: 1280.4 },
])('makes a copy that fits into $width × $height, whichever way the video was held', async (size) => {
  const compress = vi.fn<Compress>(async (_file, _options, onProgress) => {
    onProgress?.(0.5);
    return 'file:///small.mp4';
  });
  const shrink = withCompressor(compress);
  const reported: number[] = [];
  expect(await shrink('file:///large.mp4', size, (part) => reported.push(part))).toBe('file:///small.mp4');
  expect(reported).toEqual([0.5]);
  expect(compress.mock.calls[0]?.[1]).toMatchObject({ compressionMethod: 'auto', maxSize: 1280 });
});

const FILE = 'file:///picked/A1.mov';
const SIZE = { width: 1280, height: 720 };

it('takes the original for an interruption: it tries once more, and never passes it on', async () => {
  const compress = vi.fn<Compress>().mockResolvedValueOnce(FILE).mockResolvedValueOnce('file:///tmp/B2.mp4');
  expect(await withCompressor(compress)(FILE, SIZE)).toBe('file:///tmp/B2.mp4');
  const broken = vi.fn<Compress>().mockResolvedValue(FILE);
  await expect(withCompressor(broken)(FILE, SIZE)).rejects.toThrow('视频处理被中断');
  expect(broken).toHaveBeenCalledTimes(2);
});

it('tries again only once people have come back from the other app', async () => {
  vi.spyOn(AppState, 'currentState', 'get').mockReturnValue('background');
  const listen = vi.spyOn(AppState, 'addEventListener');
  const compress = vi.fn<Compress>().mockResolvedValueOnce(FILE).mockResolvedValueOnce('file:///tmp/B2.mp4');
  const copy = withCompressor(compress)(FILE, SIZE);
  await vi.waitFor(() => expect(listen).toHaveBeenCalled());
  expect(compress).toHaveBeenCalledTimes(1);
  listen.mock.lastCall?.[1]('active');
  expect(await copy).toBe('file:///tmp/B2.mp4');
});

it('ends the phone’s own work when it is cancelled', async () => {
  const cancel = vi.fn();
  const upload = new AbortController();
  const compress: Compress = (_file, options) => {
    options?.getCancellationId?.('7');
    return new Promise(() => undefined);
  };
  void withCompressor(compress, cancel)(FILE, SIZE, undefined, upload.signal);
  await Promise.resolve();
  upload.abort();
  expect(cancel).toHaveBeenCalledWith('7');
});
