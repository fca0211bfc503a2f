import { ApiClient } from '@/framework/api/ApiClient';
import { orFallback } from '../common/orFallback';
import { checkLogin } from '../user/checkLogin';

/** Whether the user follows the goods. */
export const fetchIsFollowed = async (gid: number): Promise<boolean> => {
  if (!gid || !(await checkLogin())) return false;
  const { data } = await ApiClient.item.getGoodsIsFollow({ goodsID: gid });
  return Boolean(data?.isFavourite);
};

/** The same; false when it can't be loaded. */
export const getFollowStatus = (gid: number): Promise<boolean> => orFallback(fetchIsFollowed(gid), false);
