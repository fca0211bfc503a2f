import { ApiClient } from '../../framework/api/ApiClient';
import { updateFollowGoodsCache, type Id } from './followCache';
import { updateFollowGoodsSubject } from './followEvents';

/** Puts a goods among those that the user follows, or takes it out, here and on the server. */
export const setGoodsFollowed = async (isFollowed: boolean, gid: Id, spm?: string): Promise<void> => {
  const goodsID = Number(gid);
  if (isFollowed) await ApiClient.item.postGoodsFollow({ goodsID, spm });
  else await ApiClient.item.postGoodsUnFollow({ goodsIDs: [goodsID] });
  updateFollowGoodsCache(isFollowed, String(gid));
  updateFollowGoodsSubject(isFollowed, String(gid));
};
