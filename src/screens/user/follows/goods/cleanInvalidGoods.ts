import { ApiClient } from '@/framework/api/ApiClient';
import { updateFollowGoodsCache } from '@/utils/follow/followCache';

const MANY = 999;

/** Unfollows all goods that can't be bought any more. */
export const cleanInvalidGoods = async (): Promise<void> => {
  const { data } = await ApiClient.user.getMyFavouriteGoodsIds();
  for (let first = 0; first < data.items.length; first += MANY) {
    const gids = data.items.slice(first, first + MANY);
    const query = { gids, pageSize: gids.length, isShow: 0, isSoftDelete: true } as const;
    const invalid = (await ApiClient.item.getItemList(query)).data.items;
    const goodsIDs = invalid.filter(({ is_show }) => is_show === 0).map(({ gid }) => gid);
    if (goodsIDs.length === 0) continue;
    await ApiClient.item.postGoodsUnFollow({ goodsIDs });
    updateFollowGoodsCache(false, goodsIDs);
  }
};
