import { ApiClient } from '../../framework/api/ApiClient';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { Store } from '../../framework/store/Store';
import { updateFollowShopsCache } from '../follow/followCache';
import { isWishing } from '../follow/followWishes';
import { checkLogin } from '../user/checkLogin';

const askServer = async (shopID: number): Promise<boolean> => {
  if (!shopID || !(await checkLogin())) return false;
  const { data } = await ApiClient.market.getShopIsFollow({ shopID });
  return Boolean(data?.isFavourite);
};

/** Whether the user follows a stall. The phone's list of followed stalls then says the same. */
export const checkShopFollowFromApi = async (sid?: number | string): Promise<boolean> => {
  const isKnown = (): boolean => Boolean(Store.get(STATEKEYS.USER_COLLECTS_SHOPS)?.includes(String(sid)));
  const wasKnown = isKnown();
  const isFollowed = await askServer(Number(sid)).catch((error: unknown) => {
    console.log('店铺关注状态读取失败', error);
    return false;
  });
  // Pressed meanwhile: that is newer than the answer.
  if (isWishing(`stall ${sid}`) || isKnown() !== wasKnown) return isKnown();
  updateFollowShopsCache(isFollowed, sid);
  return isFollowed;
};
