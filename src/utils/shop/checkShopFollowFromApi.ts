import { ApiClient } from '../../framework/api/ApiClient';
import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { updateFollowShopsCache } from '../follow/followCache';
import { checkLogin } from '../user/checkLogin';

const askServer = async (shopID: number): Promise<boolean> => {
  if (!shopID || !(await checkLogin())) return false;
  const { data } = await ApiClient.market.getShopIsFollow({ shopID });
  return Boolean(data?.isFavourite);
};

const isKnownAsFollowed = (sid?: number | string): boolean =>
  Boolean(Store.get(STATEKEYS.USER_COLLECTS_SHOPS)?.includes(String(sid)));

/** Whether the user follows a stall. The phone's list of followed stalls then says the same. */
export const checkShopFollowFromApi = async (sid?: number | string): Promise<boolean> => {
  const wasKnown = isKnownAsFollowed(sid);
  const isFollowed = await askServer(Number(sid)).catch((error: unknown) => {
    console.log('店铺关注状态读取失败', error);
    return false;
  });
  // Whoever has pressed the button meanwhile knows better.
  if (isKnownAsFollowed(sid) !== wasKnown) return !wasKnown;
  updateFollowShopsCache(isFollowed, sid);
  return isFollowed;
};
