/*
 * Asks three independent questions about one goods at once and merges the answers into a single
 * object. Each request has its own catch that logs the error and falls back to nothing, false or
 * 0, so one failed request leaves the other answers intact.
 */
import { ApiClient } from '../../../../framework/api/ApiClient';
import type { LoadedGoods } from '../../../../utils/item/LoadedGoods';
import { checkLogin } from '../../../../utils/user/checkLogin';

type Dropship = Pick<LoadedGoods, 'is_exist_team' | 'out_of_service' | 'shop_status'>;

/**
 * The two flags have a fallback value and are required; the stall's fields stay optional, because
 * a failure returns none of them.
 */
export type Standing = Dropship & Required<Pick<LoadedGoods, 'is_follow' | 'is_pre_sale'>>;

const fetchDropship = async (sid: number): Promise<Dropship> => {
  try {
    const { data } = await ApiClient.seller.hasDaifaV2({ shopIDs: [sid] });
    // One stall is asked about, so the first item is its answer. An empty list leaves all three
    // fields undefined.
    const [team] = data?.items ?? [];
    return { is_exist_team: team?.isExists, out_of_service: team?.isOutOfService, shop_status: team?.status };
  } catch (error) {
    console.log('获取档口代发状态时出错', error);
    return {};
  }
};

const fetchIsFollow = async (goodsID: number): Promise<boolean> => {
  // Without a login the answer is false and no request is sent.
  if (!(await checkLogin())) return false;
  try {
    const { data } = await ApiClient.item.getGoodsIsFollow({ goodsID });
    return Boolean(data?.isFavourite);
  } catch (error) {
    console.log('获取宝贝收藏状态时出错。', error);
    return false;
  }
};

const fetchIsPreSale = async (gidUnique: string): Promise<0 | 1> => {
  try {
    const { data } = await ApiClient.item.getItemPreparedInfo({ gidUnique });
    // Both times must be there: a `createdTime` without a `sellTime` gives 0.
    return data?.createdTime && data.sellTime ? 1 : 0;
  } catch (error) {
    console.log('获取宝贝预售状态出错', error);
    return 0;
  }
};

/** Whether the goods can be ordered here, is yet to be sold, and is among the user's favourites. Never fails. */
export const fetchStanding = async ({
  gid,
  gid_unique,
  sid,
}: Pick<LoadedGoods, 'gid' | 'gid_unique' | 'sid'>): Promise<Standing> => {
  const [dropship, is_follow, is_pre_sale] = await Promise.all([
    fetchDropship(sid),
    fetchIsFollow(gid),
    fetchIsPreSale(gid_unique),
  ]);
  return { ...dropship, is_follow, is_pre_sale };
};
