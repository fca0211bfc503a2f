import { expect, it, vi } from 'vitest';
import { createVideoFiles, type Compressor } from './createVideoFiles';

it.each([
  { width: 1280, height: 720 },
  { width: 720, height: 1280.4 },
])('makes a copy that fits into $width × $height, whichever way the video was held', async (size) => {
  const compress = vi.fn<Compressor['Video']['compress']>(async (_file, _options, onProgress) => {
    onProgress?.(0.5);
    return 'file:///small.mp4';
  });
  const { compress: shrink } = createVideoFiles(async () => ({ Video: { compress }, getVideoMetaData: vi.fn() }));
  const reported: number[] = [];
  expect(await shrink('file:///large.mp4', size, (part) => reported.push(part))).toBe('file:///small.mp4');
  expect(reported).toEqual([0.5]);
  expect(compress.mock.calls[0]?.[1]).toEqual({ compressionMethod: 'auto', maxSize: 1280 });
});
