import { ApiClient } from '@/framework/api/ApiClient';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { followName, updateFollowShopsCache } from './followCache';
import { updateFollowShopSubject } from './followEvents';
import { requestFollow } from './requestFollow';

/** Follows or unfollows a stall, here and on the server. */
export const setShopFollowed = async (isFollowed: boolean, sid: number): Promise<void> => {
  const { postFollowShop, postUnFollowShop } = ApiClient.market;
  const serverState = await requestFollow({
    name: followName(STATEKEYS.USER_COLLECTS_SHOPS, sid),
    isFollowed,
    wasFollowed: !isFollowed,
    show: (isShown) => updateFollowShopsCache(isShown, sid),
    send: (isWanted) => (isWanted ? postFollowShop : postUnFollowShop)({ shopID: sid }),
  });
  if (serverState === isFollowed) updateFollowShopSubject(isFollowed, sid);
};
