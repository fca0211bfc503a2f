import type { Account } from '../accounts';
import { isFollowed } from '../follows';
import { searchStalls, type StallQuery } from '../stalls/searchStalls';
import type { World } from '../World';
import type { Post } from './Post';
import { allPosts, isPublished, likesOf } from './posts';

/** The words of a search as the post writes them; undefined if one is missing. */
export const wordsIn = ({ itemNo, title }: Post, keyword = ''): string[] | undefined => {
  const line = `${itemNo} ${title}`;
  const words = keyword.trim().split(/\s+/).filter(Boolean);
  const places = words.map((word) => line.toLowerCase().indexOf(word.toLowerCase()));
  if (places.includes(-1)) return undefined;
  return words.map((word, index) => line.substr(places[index] ?? 0, word.length));
};

/** The feed's tabs, by their numbers. */
const RECOMMENDED = 1;
const FOLLOWED = 2;
const HOT = 3;

const orders: Record<number, (post: Post) => number> = {
  [RECOMMENDED]: ({ stall, created }) => created + stall.vipLevel * 86400,
  [HOT]: (post) => likesOf(post) + post.shares,
};

export interface PostQuery extends StallQuery {
  tab?: number;
  text?: string;
  /** A post that is moved to the first place. */
  first?: number;
}

/** What buyers can read, in the order of a tab: usually the latest first. */
export const searchPosts = (world: World, { tab = 0, text, first, ...ofStalls }: PostQuery, user?: Account): Post[] => {
  const stalls = new Set(searchStalls(world, ofStalls).map(({ sid }) => sid));
  const posts = allPosts(world).filter(
    (post) =>
      isPublished(post) &&
      stalls.has(post.stall.sid) &&
      (tab !== FOLLOWED || isFollowed(world, user, 'stalls', post.stall.sid)) &&
      wordsIn(post, text) !== undefined,
  );
  const worth = orders[tab];
  const ordered = worth ? posts.toSorted((one, other) => worth(other) - worth(one) || other.id - one.id) : posts;
  return first ? ordered.toSorted((one, other) => Number(other.id === first) - Number(one.id === first)) : ordered;
};

/** Item numbers and titles of somebody's own posts, each of which finds its post again. */
export const suggestPosts = (world: World, owner: Account, text: string): string[] => {
  const typed = text.trim().toLowerCase();
  const own = allPosts(world).filter(({ stall }) => stall.ownerId === owner.id);
  const names = own.flatMap(({ itemNo, title }) => [itemNo, title.split('；')[0] ?? '']);
  return typed ? names.filter((name) => name.toLowerCase().includes(typed)) : [];
};
