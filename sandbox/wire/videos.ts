/*
 * Answers requests for video. Paths under "/videos/live/" name a playlist or a piece of a stream,
 * and other paths name a file that the world knows. Playlists go out whole as text, mp4 bodies go
 * through `ranged` together with the request, and whatever isn't found ends in the same 404.
 */
import { videoFileAt } from '../world/videos/videoFiles';
import { streamOf } from '../world/live/rooms';
import { streamFile } from '../world/live/stream';
import type { World } from '../world/World';
import { textResponse, type WireRequest, type WireResponse } from './message';
import { ranged } from './ranged';

const missing = (): WireResponse => textResponse('没有这个视频', 404);

/** "/videos/live/501/live.m3u8" and what it names. */
const liveVideo = (world: World, request: WireRequest): WireResponse => {
  // The path splits into "", "videos", "live", "501" and "live.m3u8", so the first three parts are
  // skipped.
  const [, , , room = '', name = ''] = request.url.pathname.split('/');
  const file = name === 'live.m3u8' ? streamOf(world, Number(room))?.playlist() : streamFile(name);
  if (file === undefined) return missing();
  if (typeof file !== 'string') return ranged(request, file, 'video/mp4');
  const headers = { 'content-type': 'application/vnd.apple.mpegurl', 'cache-control': 'no-store' };
  return { status: 200, headers, body: file };
};

export const videos = (world: World, request: WireRequest): WireResponse => {
  if (request.url.pathname.startsWith('/videos/live/')) return liveVideo(world, request);
  const video = videoFileAt(world, request.url.pathname);
  return video ? ranged(request, video, 'video/mp4') : missing();
};
