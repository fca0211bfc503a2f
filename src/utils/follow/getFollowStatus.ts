import { ApiClient } from '../../framework/api/ApiClient';
import { checkLogin } from '../user/checkLogin';

/** Whether the user follows the goods; false when that can't be loaded. */
export const getFollowStatus = async (gid: number): Promise<boolean> => {
  try {
    if (!gid || !(await checkLogin())) return false;
    const { data } = await ApiClient.item.getGoodsIsFollow({ goodsID: gid });
    return Boolean(data?.isFavourite);
  } catch (error) {
    console.log('宝贝收藏状态读取失败', error);
    return false;
  }
};
