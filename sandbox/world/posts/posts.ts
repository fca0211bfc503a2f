/*
 * Holds the posts of all stalls in a world, the latest first, together with a separate log of
 * publications for the daily limit. Publishing and editing store the draft and pass the post to
 * `review`, which sets its status at once or leaves it waiting for a scheduled review. Lists are
 * changed in place, since `allPosts` hands out the array itself.
 */
import { postQuota } from '../stalls/postQuota';
import type { Stall } from '../stalls/stalls';
import type { Account } from '../accounts';
import { area, type World } from '../World';
import { firstPosts, writePosts, type WrittenPost } from './firstPosts';
import type { Post, PostDraft } from './Post';
import { awaitReview, review } from './reviews';

/**
 * The oldest initial post gets this number; with three posts the latest is 5000003.
 */
const FIRST_ID = 5000001;
const DAY = 86400;
/** Seconds until posts that were waiting from the start are reviewed. */
const BACKLOG = 600;

const circle = area((world) => {
  const posts = enter(firstPosts(world), FIRST_ID);
  for (const post of posts) if (post.status === 1) awaitReview(world, post, BACKLOG);
  // A deleted post still counts towards its day's limit.
  return { posts, published: posts.map(({ stall, created }) => ({ stall, created })) };
});

/** The latest ones get the highest numbers. */
function enter(written: readonly WrittenPost[], firstId: number): Post[] {
  const byAge = written.toSorted((one, other) => one.created - other.created);
  return byAge.map((post, index): Post => ({ ...post, id: firstId + index })).toReversed();
}

const nextId = (world: World): number => Math.max(FIRST_ID, ...circle(world).posts.map(({ id }) => id)) + 1;

/** For measurements: many more posts on a site. */
export const addPosts = (world: World, zdid: number, count: number): void => {
  const { posts } = circle(world);
  // Added posts are spread over past days, so they have to be sorted in among the others. Their
  // numbers are all higher than the existing ones, so ids no longer follow age. They are not
  // logged in `published`.
  posts.push(...enter(writePosts(world, zdid, count), nextId(world)));
  posts.sort((one, other) => other.created - one.created);
};

/** Every post, the latest first. */
export const allPosts = (world: World): readonly Post[] => circle(world).posts;

export const findPost = (world: World, id: number | string | undefined): Post | undefined =>
  allPosts(world).find((post) => post.id === Number(id));

/**
 * 2 is set by a finished manual review, 3 by the automatic one.
 */
export const isPublished = ({ status }: Post): boolean => status === 2 || status === 3;

/** China's day. */
const dayOf = (time: number): number => Math.floor((time + 8 * 3600) / DAY);

/** How many more a stall may publish today. */
export const postsLeft = (world: World, stall: Stall): number => {
  // A day begins at 16:00 UTC, which is midnight in China: 15:59 and 16:00 UTC fall on different
  // days.
  const today = dayOf(world.clock.now());
  const count = circle(world).published.filter(
    (one) => one.stall.sid === stall.sid && dayOf(one.created) === today,
  ).length;
  return Math.max(0, postQuota(stall).daily - count);
};

/**
 * Doesn't look at `postsLeft`, so the caller has to keep the limit. Status 1 is a starting value
 * that `review` replaces or confirms before the post is returned.
 */
export const publishPost = (world: World, stall: Stall, draft: PostDraft): Post => {
  const { posts, published } = circle(world);
  const created = world.clock.now();
  const post: Post = {
    ...draft,
    id: nextId(world),
    stall,
    created,
    status: 1,
    faults: [],
    likedBefore: 0,
    likedBy: new Set(),
    shares: 0,
    passed: new Set(),
    version: 0,
  };
  posts.unshift(post);
  published.push({ stall, created });
  review(world, post);
  return post;
};

export const editPost = (world: World, post: Post, draft: PostDraft): void => {
  // Id, likes, faults and passed media stay, because a draft has none of them. `review` needs the
  // old faults to refuse a picture again that is still there. A key missing from the draft keeps
  // its old value.
  Object.assign(post, draft);
  review(world, post);
};

export const deletePost = (world: World, post: Post): void => {
  const { posts } = circle(world);
  // A review that is still scheduled compares versions and then skips this post; otherwise the
  // owner would get a message about a deleted one.
  post.version += 1;
  // The post must be the listed object itself, as `indexOf` compares by identity.
  posts.splice(posts.indexOf(post), 1);
};

/**
 * The set holds user ids, so a user counts once on top of the initial likes.
 */
export const likesOf = ({ likedBefore, likedBy }: Post): number => likedBefore + likedBy.size;

export const isPostLiked = ({ likedBy }: Post, user: Account | undefined): boolean =>
  user !== undefined && likedBy.has(user.id);
