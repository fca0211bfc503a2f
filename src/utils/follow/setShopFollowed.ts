import { ApiClient } from '../../framework/api/ApiClient';
import { updateFollowShopsCache, type Id } from './followCache';
import { updateFollowShopSubject } from './followEvents';
import { requestFollow } from './requestFollow';

/** Puts a stall among those that the user follows, or takes it out, here and on the server. */
export const setShopFollowed = async (isFollowed: boolean, shopID: Id): Promise<void> => {
  const { postFollowShop, postUnFollowShop } = ApiClient.market;
  const held = await requestFollow({
    name: `stall ${shopID}`,
    isFollowed,
    wasFollowed: !isFollowed,
    show: (isShown) => updateFollowShopsCache(isShown, String(shopID)),
    send: (isWanted) => (isWanted ? postFollowShop : postUnFollowShop)({ shopID: Number(shopID) }),
  });
  if (held === isFollowed) updateFollowShopSubject(isFollowed, String(shopID));
};
