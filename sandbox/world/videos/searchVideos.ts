import type { Account } from '../accounts';
import type { Goods } from '../goods/goods';
import { searchGoods } from '../goods/searchGoods';
import type { GoodsIndexQuery } from '@/framework/api/records/goodsSearch';
import { watchedVideos } from '../watchedVideos';
import type { World } from '../World';

/** Goods that can be watched. */
export const searchVideos = (world: World, query: GoodsIndexQuery): Goods[] =>
  searchGoods(world, { ...query, feature: ['video'], notShopIsItemShow: 0 });

/**
 * Puts unseen videos first. Those watched after `since` keep their position, so that the pages of a list don't change.
 */
export const unseenFirst = (world: World, videos: readonly Goods[], who: Account | string, since: number): Goods[] => {
  const watched = watchedVideos(world, who);
  const isSeen = ({ gid }: Goods): boolean => (watched.get(gid) ?? Infinity) < since;
  return [...videos.filter((video) => !isSeen(video)), ...videos.filter(isSeen)];
};
