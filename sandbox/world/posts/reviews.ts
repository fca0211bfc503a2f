import { NoticeMsgType } from '@/framework/config/enums/messages';
import { accountById } from '../accounts';
import { sendMessage } from '../messages/inbox';
import { later } from '../schedule';
import { findUpload } from '../uploads';
import type { World } from '../World';
import { pictureSize } from './pictureSize';
import type { Post, PostFault } from './Post';

/** Seconds until new pictures and videos are reviewed. */
const REVIEW_TIME = 20;

/** The least side length in pixels of an acceptable picture. */
const SMALLEST = 200;

const forbidden = /违规|假一赔十|全网最低|加微信/;

const mediaOf = ({ pictures, video }: Post): string[] => [...pictures, ...(video ? [video.path] : [])];

/** Pictures of the platform's own goods need no review. */
const isNew = (post: Post, path: string): boolean =>
  /^\/(pictures\/uploads|outside)\//.test(path) && !post.passed.has(path);

const faultsIn = (world: World, pictures: readonly string[]): PostFault[] =>
  pictures.flatMap((picture) => {
    const upload = findUpload(world, picture);
    if (!upload) return [{ picture, reason: '图片已失效，请重新上传' }];
    const { width, height } = pictureSize(upload.body) ?? { width: SMALLEST, height: SMALLEST };
    return Math.min(width, height) < SMALLEST ? [{ picture, reason: '图片太小，看不清宝贝' }] : [];
  });

const { platform } = NoticeMsgType;

const notifyOwner = (world: World, { id, stall, title, faults }: Post): void => {
  const owner = accountById(world, stall.ownerId ?? 0);
  if (!owner) return;
  const name = title.slice(0, 20);
  sendMessage(
    world,
    owner,
    faults.length > 0
      ? {
          kind: platform,
          title: '分销圈审核未通过',
          content: `您发布的“${name}”未通过审核：${faults[0]?.reason}，点击修改。`,
          opens: { app_redirect_type: 'NEWS_EDIT_GOOD', post_id: id },
        }
      : {
          kind: platform,
          title: '分销圈审核通过',
          content: `您发布的“${name}”已通过审核，买家可以看到了。`,
          opens: { app_redirect_type: 'NEWS_MAIN_SCREEN' },
        },
  );
};

/** Ends a review, automatic or manual. */
export const finishReview = (world: World, post: Post, faults: PostFault[]): void => {
  post.version += 1;
  post.status = faults.length > 0 ? 4 : 2;
  post.faults = faults;
  for (const path of mediaOf(post)) if (!faults.some(({ picture }) => picture === path)) post.passed.add(path);
  notifyOwner(world, post);
};

/** Schedules the manual review of new content; skipped if the post has changed by then. */
export const awaitReview = (world: World, post: Post, seconds = REVIEW_TIME): void => {
  const { version } = post;
  later(world, seconds, () => {
    const unseen = post.pictures.filter((path) => isNew(post, path));
    if (post.version === version) finishReview(world, post, faultsIn(world, unseen));
  });
};

/**
 * Reviews a post automatically. Obvious faults and pictures refused before are refused at once, known content passes;
 * new pictures and videos, and a post that was refused as a whole, wait for a manual review.
 */
export const review = (world: World, post: Post): void => {
  const media = mediaOf(post);
  const faults = post.faults.filter(({ picture }) => media.includes(picture));
  if (forbidden.test(post.title)) faults.push({ picture: '', reason: '标题含有违规内容' });
  const isOpen = post.faults.some(({ picture }) => picture === '') || media.some((path) => isNew(post, path));
  post.version += 1;
  post.faults = faults;
  post.status = faults.length > 0 ? 5 : isOpen ? 1 : 3;
  if (post.status === 1) awaitReview(world, post);
};
