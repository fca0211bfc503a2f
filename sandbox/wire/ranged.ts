import type { WireRequest, WireResponse } from './message';

/** Phones play a video only from a server that gives them the part they ask for. */
export const ranged = ({ headers }: WireRequest, body: Uint8Array, type: string): WireResponse => {
  const common = { 'content-type': type, 'accept-ranges': 'bytes', 'cache-control': 'max-age=86400' };
  const [, from, to] = /^bytes=(\d*)-(\d*)$/.exec(headers.range ?? '') ?? [];
  if (from === undefined) return { status: 200, headers: { ...common, 'content-length': String(body.length) }, body };
  const start = from ? Number(from) : Math.max(0, body.length - Number(to));
  const end = from && to ? Math.min(Number(to), body.length - 1) : body.length - 1;
  if (start > end) return { status: 416, headers: { 'content-range': `bytes */${body.length}` }, body: '' };
  return {
    status: 206,
    headers: {
      ...common,
      'content-length': String(end - start + 1),
      'content-range': `bytes ${start}-${end}/${body.length}`,
    },
    body: body.subarray(start, end + 1),
  };
};
