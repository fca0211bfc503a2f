import { ApiClient } from '@/framework/api/ApiClient';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { followName, updateFollowGoodsCache } from './followCache';
import { updateFollowGoodsSubject } from './followEvents';
import { requestFollow } from './requestFollow';

/** Follows or unfollows a goods, here and on the server. */
export const setGoodsFollowed = async (isFollowed: boolean, gid: number, spm?: string): Promise<void> => {
  const serverState = await requestFollow({
    name: followName(STATEKEYS.USER_COLLECTS_GOODS, gid),
    isFollowed,
    wasFollowed: !isFollowed,
    show: (isShown) => updateFollowGoodsCache(isShown, gid),
    send: (isWanted) =>
      isWanted
        ? ApiClient.item.postGoodsFollow({ goodsID: gid, spm })
        : ApiClient.item.postGoodsUnFollow({ goodsIDs: [gid] }),
  });
  if (serverState === isFollowed) updateFollowGoodsSubject(isFollowed, gid);
};
