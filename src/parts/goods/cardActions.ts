import { Toast } from '../../components/overlay/Toast';
import { ApiClient } from '../../framework/api/ApiClient';
import { Store } from '../../framework/store/Store';
import type { StateKey } from '../../framework/store/stateKey';
import { friendlyTipsForError } from '../../utils/common/friendlyTipsForError';
import { toastFailure } from '../../utils/common/toastFailure';
import { updateFollowGoodsCache } from '../../utils/follow/followCache';
import { updateFollowGoodsSubject } from '../../utils/follow/followEvents';
import { checkLogin } from '../../utils/user/checkLogin';
import { goNextWithAuthed } from '../../utils/user/goNextWithAuthed';
import type { GoodsItem } from './GoodsItem';

/** What the colour-size sheet must know of a goods' stall. */
export interface StallDropship {
  out_of_service: boolean;
  is_exist_team: boolean;
  is_team_open: 1;
  shop_status: 1;
}

/** The login that its user closed. */
const LOGIN_CANCELLED = '2001';

export const fetchIsFollowed = async (gid: GoodsItem['gid']): Promise<boolean> => {
  if (!gid || !(await checkLogin())) return false;
  const { data } = await ApiClient.item.getGoodsIsFollow({ goodsID: Number(gid) });
  return data?.isFavourite === true;
};

export const fetchDropship = async (sid: GoodsItem['sid']): Promise<StallDropship | undefined> => {
  if (!sid) return undefined;
  const { data } = await ApiClient.seller.hasDaifaV2({ shopIDs: [Number(sid)] });
  const stall = data?.items?.[0];
  return (
    stall && { out_of_service: stall.isOutOfService, is_exist_team: stall.isExists, is_team_open: 1, shop_status: 1 }
  );
};

/** What concerns the login is told by the login itself. */
const tellFollowFailure = (error: unknown, words: string): void => {
  const code = String((error as { code?: unknown } | undefined)?.code ?? '');
  if (!code.startsWith('4') && code !== LOGIN_CANCELLED) friendlyTipsForError(error, `${words}失败, 请重试`, true);
};

/** Follows or unfollows, and answers what holds now. */
export const toggleFollow = async ({ gid, spm }: GoodsItem, isFollowed: boolean): Promise<boolean> => {
  try {
    await goNextWithAuthed();
    if (!gid) return isFollowed;
    const goodsID = Number(gid);
    if (isFollowed) await ApiClient.item.postGoodsUnFollow({ goodsIDs: [goodsID] });
    else await ApiClient.item.postGoodsFollow({ goodsID, spm });
  } catch (error) {
    tellFollowFailure(error, isFollowed ? '取消收藏' : '收藏');
    return isFollowed;
  }
  updateFollowGoodsCache(!isFollowed, String(gid));
  updateFollowGoodsSubject(!isFollowed, String(gid));
  Toast.success(isFollowed ? '已取消收藏' : '收藏成功');
  return !isFollowed;
};

/** Unfollows a goods and takes it out of the list that is kept at the key. */
export const deleteFollowed = async ({ gid }: GoodsItem, listStateKey?: StateKey<GoodsItem[]>): Promise<void> => {
  try {
    await ApiClient.item.postGoodsUnFollow({ goodsIDs: [Number(gid)] });
    if (listStateKey) {
      const rest = Store.get(listStateKey)?.filter((row) => String(row.gid) !== String(gid));
      Store.update(listStateKey, rest);
    }
    Toast.success('删除成功', 1);
  } catch (error) {
    toastFailure(error, '删除失败, 请重试');
  }
};
