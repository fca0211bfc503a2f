import { ApiClient } from '../../../../framework/api/ApiClient';
import { getFollowStatus } from '../../../../utils/follow/getFollowStatus';
import { fetchDropship, type Dropship } from '../../../../utils/item/dropship';
import type { LoadedGoods } from '../../../../utils/item/LoadedGoods';

export type GoodsStatus = Dropship & Required<Pick<LoadedGoods, 'is_follow' | 'is_pre_sale'>>;

const fetchIsPreSale = async (gidUnique: string): Promise<0 | 1> => {
  try {
    const { data } = await ApiClient.item.getItemPreparedInfo({ gidUnique });
    return data?.createdTime && data.sellTime ? 1 : 0;
  } catch (error) {
    console.log('获取宝贝预售状态出错', error);
    return 0;
  }
};

/** Whether the goods can be ordered here, is yet to be sold, and is among the user's favourites. Never fails. */
export const fetchGoodsStatus = async ({
  gid,
  gid_unique,
  sid,
}: Pick<LoadedGoods, 'gid' | 'gid_unique' | 'sid'>): Promise<GoodsStatus> => {
  const [dropship, is_follow, is_pre_sale] = await Promise.all([
    fetchDropship(sid),
    getFollowStatus(gid),
    fetchIsPreSale(gid_unique),
  ]);
  return { ...dropship, is_follow, is_pre_sale };
};
