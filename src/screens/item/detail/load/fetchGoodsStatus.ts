import { ApiClient } from '@/framework/api/ApiClient';
import { orFallback } from '@/utils/common/orFallback';
import { fetchIsFollowed } from '@/utils/follow/getFollowStatus';
import { fetchDropship, type Dropship } from '@/utils/item/dropship';
import type { LoadedGoods } from '@/utils/item/LoadedGoods';

export type GoodsStatus = Dropship & Pick<LoadedGoods, 'is_follow' | 'is_pre_sale'>;

const fetchIsPreSale = async (gidUnique: string): Promise<0 | 1> => {
  const { data } = await ApiClient.item.getItemPreparedInfo({ gidUnique });
  return data?.createdTime && data.sellTime ? 1 : 0;
};

/**
 * Whether the goods can be ordered here, is yet to be sold, and is among the user's favourites. Never fails; what can't
 * be loaded is absent.
 */
export const fetchGoodsStatus = async ({
  gid,
  gid_unique,
  sid,
}: Pick<LoadedGoods, 'gid' | 'gid_unique' | 'sid'>): Promise<GoodsStatus> => {
  const [dropship, is_follow, is_pre_sale] = await Promise.all([
    fetchDropship(sid),
    orFallback(fetchIsFollowed(gid), undefined),
    orFallback(fetchIsPreSale(gid_unique), undefined),
  ]);
  return { ...dropship, is_follow, is_pre_sale };
};
