import { ApiClient } from '../../framework/api/ApiClient';
import { updateFollowGoodsCache, type Id } from './followCache';
import { updateFollowGoodsSubject } from './followEvents';
import { requestFollow } from './requestFollow';

/** Puts a goods among those that the user follows, or takes it out, here and on the server. */
export const setGoodsFollowed = async (isFollowed: boolean, gid: Id, spm?: string): Promise<void> => {
  const goodsID = Number(gid);
  const held = await requestFollow({
    name: `goods ${gid}`,
    isFollowed,
    wasFollowed: !isFollowed,
    show: (isShown) => updateFollowGoodsCache(isShown, String(gid)),
    send: (isWanted) =>
      isWanted
        ? ApiClient.item.postGoodsFollow({ goodsID, spm })
        : ApiClient.item.postGoodsUnFollow({ goodsIDs: [goodsID] }),
  });
  if (held === isFollowed) updateFollowGoodsSubject(isFollowed, String(gid));
};
