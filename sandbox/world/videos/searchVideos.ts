import type { Account } from '../accounts';
import type { Goods } from '../goods/goods';
import { searchGoods } from '../goods/searchGoods';
import type { GoodsIndexQuery } from '../../../src/framework/api/records/goodsSearch';
import { watchedVideos } from '../watchedVideos';
import type { World } from '../World';

/** Goods that can be watched. */
export const searchVideos = (world: World, query: GoodsIndexQuery): Goods[] =>
  searchGoods(world, { ...query, feature: ['video'], notShopIsItemShow: 0 });

/** What somebody hasn't seen yet comes first. What they watch after `since` keeps its place, so that pages hold still. */
export const unseenFirst = (world: World, videos: readonly Goods[], who: Account | string, since: number): Goods[] => {
  const watched = watchedVideos(world, who);
  const isSeen = ({ gid }: Goods): boolean => (watched.get(gid) ?? Infinity) < since;
  return [...videos.filter((video) => !isSeen(video)), ...videos.filter(isSeen)];
};
