import { Toast } from '@/components/overlay/Toast';
import { ApiClient } from '@/framework/api/ApiClient';
import type { StateKey } from '@/framework/store/stateKey';
import { Store } from '@/framework/store/Store';
import { friendlyTipsForError } from '@/utils/common/friendlyTipsForError';
import { toastFailure } from '@/utils/common/toastFailure';
import { setGoodsFollowed } from '@/utils/follow/setGoodsFollowed';
import { ensureLogin } from '@/utils/user/ensureLogin';
import type { GoodsItem } from '../GoodsItem';

/** The code of a login that the user has closed. */
const LOGIN_CANCELLED = '2001';

/** The login shows its own errors. */
const showFollowError = (error: unknown, words: string): void => {
  const code = String((error as { code?: unknown } | undefined)?.code ?? '');
  if (!code.startsWith('4') && code !== LOGIN_CANCELLED) friendlyTipsForError(error, `${words}失败, 请重试`, true);
};

/** Follows or unfollows, and returns the new state. */
export const toggleFollow = async ({ gid, spm }: GoodsItem, isFollowed: boolean): Promise<boolean> => {
  if (!gid || !(await ensureLogin())) return isFollowed;
  try {
    await setGoodsFollowed(!isFollowed, gid, spm);
  } catch (error) {
    showFollowError(error, isFollowed ? '取消收藏' : '收藏');
    return isFollowed;
  }
  Toast.success(isFollowed ? '已取消收藏' : '收藏成功');
  return !isFollowed;
};

/** Unfollows a goods and removes it from the list stored under the key. */
export const deleteFollowed = async ({ gid }: GoodsItem, listStateKey?: StateKey<GoodsItem[]>): Promise<void> => {
  try {
    await ApiClient.item.postGoodsUnFollow({ goodsIDs: [gid] });
    if (listStateKey) {
      const rest = Store.get(listStateKey)?.filter((row) => row.gid !== gid);
      Store.update(listStateKey, rest);
    }
    Toast.success('删除成功', 1);
  } catch (error) {
    toastFailure(error, '删除失败, 请重试');
  }
};
