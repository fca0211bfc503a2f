import { ApiClient } from '../../framework/api/ApiClient';
import { updateFollowShopsCache } from './followCache';
import { updateFollowShopSubject } from './followEvents';
import { requestFollow } from './requestFollow';

/** Follows or unfollows a stall, here and on the server. */
export const setShopFollowed = async (isFollowed: boolean, shopID: number): Promise<void> => {
  const { postFollowShop, postUnFollowShop } = ApiClient.market;
  const serverState = await requestFollow({
    name: `stall ${shopID}`,
    isFollowed,
    wasFollowed: !isFollowed,
    show: (isShown) => updateFollowShopsCache(isShown, shopID),
    send: (isWanted) => (isWanted ? postFollowShop : postUnFollowShop)({ shopID }),
  });
  if (serverState === isFollowed) updateFollowShopSubject(isFollowed, shopID);
};
