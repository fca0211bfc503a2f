import { ApiClient } from '../../framework/api/ApiClient';
import { updateFollowShopsCache } from '../follow/followCache';
import { checkLogin } from '../user/checkLogin';

const askServer = async (shopID: number): Promise<boolean> => {
  if (!shopID || !(await checkLogin())) return false;
  const { data } = await ApiClient.market.getShopIsFollow({ shopID });
  return Boolean(data?.isFavourite);
};

/** Whether the user follows a stall. The phone's list of followed stalls then says the same. */
export const checkShopFollowFromApi = async (sid?: number | string): Promise<boolean> => {
  const isFollowed = await askServer(Number(sid)).catch((error: unknown) => {
    console.log('店铺关注状态读取失败', error);
    return false;
  });
  updateFollowShopsCache(isFollowed, sid);
  return isFollowed;
};
