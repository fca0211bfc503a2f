import { existsSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { textResponse, type WireRequest, type WireResponse } from './message';

const folder = join(process.cwd(), 'sandbox/videos');

/** Phones play a video only from a server that gives them the part they ask for. */
export const videos = ({ url, headers }: WireRequest): WireResponse => {
  const file = join(folder, basename(url.pathname));
  if (!existsSync(file)) return textResponse('没有这个视频', 404);
  const film = readFileSync(file);
  const common = { 'content-type': 'video/mp4', 'accept-ranges': 'bytes', 'cache-control': 'max-age=86400' };
  const [, from, to] = /^bytes=(\d*)-(\d*)$/.exec(headers.range ?? '') ?? [];
  if (from === undefined)
    return { status: 200, headers: { ...common, 'content-length': String(film.length) }, body: film };
  const start = from ? Number(from) : Math.max(0, film.length - Number(to));
  const end = from && to ? Math.min(Number(to), film.length - 1) : film.length - 1;
  if (start > end) return { status: 416, headers: { 'content-range': `bytes */${film.length}` }, body: '' };
  return {
    status: 206,
    headers: {
      ...common,
      'content-length': String(end - start + 1),
      'content-range': `bytes ${start}-${end}/${film.length}`,
    },
    body: film.subarray(start, end + 1),
  };
};
