import { ApiClient } from '@/framework/api/ApiClient';
import type { GoodsFilterOptions } from '@/filters/slideout/goodsPanels';

/** The categories that the followed goods lie in. */
export const loadFollowedCategories: NonNullable<GoodsFilterOptions['loadCategories']> = async () => {
  const followed = await ApiClient.user.getMyFavouriteGoodsIds();
  const gids = followed.data.items;
  if (gids.length === 0) return [];
  const stat = await ApiClient.item.getEsItemStat({ groupField: 'item_cid', groupSize: gids.length, gids });
  const cids = stat.data.items.flatMap(({ item_cid }) => (item_cid ? String(item_cid) : []));
  const { data } = await ApiClient.category.getCategoryName({ pageSize: cids.length, cids });
  return data.items.map(({ cid, display_name }) => ({ id: cid, cid, display_name }));
};
