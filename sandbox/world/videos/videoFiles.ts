import { existsSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import type { Goods } from '../goods/goods';
import { goodsPicture } from '../goods/goodsPictures';
import { findGoods } from '../goods/goods';
import { goodsVideo } from '../goods/goodsVideos';
import { READING, storedObject } from '../objectStorage';
import { readPath } from '../../wire/message';
import { findUpload } from '../uploads';
import { area, type World } from '../World';
import { readVideo, type VideoFacts } from './readVideo';

const folder = join(process.cwd(), 'sandbox/videos');

const losses = area(() => ({ every: 0 }));

/** Removes the video files of every n-th goods; its record still has the address. */
export const loseVideos = (world: World, every: number): void => {
  losses(world).every = every;
};

/** "/videos/4200507/tops.mp4": each goods has its own address, although they share a few files. */
const goodsIn = (path: string): string => /^\/videos\/(\d+)\//.exec(path)?.[1] ?? '';

const isLost = (world: World, path: string): boolean => {
  const { every } = losses(world);
  return every > 0 && goodsIn(path) !== '' && Number(goodsIn(path)) % every === 0;
};

/** The file at a path that the platform gave out; nothing when it is gone. */
export const videoFileAt = (world: World, path: string): Uint8Array | undefined => {
  if (path.startsWith(`${READING}/`)) {
    const kept = storedObject(world, readPath(path.slice(READING.length + 1)));
    return kept === undefined ? undefined : findUpload(world, kept)?.body;
  }
  const file = join(folder, basename(path));
  const isThere = path.startsWith('/videos/') && path.endsWith('.mp4') && !isLost(world, path) && existsSync(file);
  return isThere ? readFileSync(file) : undefined;
};

export interface Video extends VideoFacts {
  path: string;
  cover: string;
  bytes: number;
}

/** A video with its poster. The sandbox can't extract a frame from an uploaded video, so it draws one. */
export const findVideo = (world: World, path: string): Video | undefined => {
  const body = videoFileAt(world, path);
  const facts = body && readVideo(body);
  if (!facts) return undefined;
  const goods = findGoods(world, goodsIn(path));
  const cover = goods
    ? goodsPicture(goods)
    : `/pictures/banners/video${body.length}-${facts.width || 720}x${facts.height || 720}.jpg`;
  return { ...facts, path, cover, bytes: body.length };
};

/** In megabytes; 0 without a video. */
export const videoSizeOf = (world: World, goods: Goods): number =>
  goods.hasVideo ? Math.round((videoFileAt(world, goodsVideo(goods))?.length ?? 0) / 1e4) / 100 : 0;
