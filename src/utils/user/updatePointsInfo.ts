import { ApiClient } from '../../framework/api/ApiClient';
import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { forThisUser } from './forThisUser';

/** Loads a stall's points again when they are on show. Never fails. */
export const updatePointsInfo = async (shopID: number): Promise<void> => {
  if (Store.get(STATEKEYS.POINTS_CURRENT_INFO)?.shopID !== shopID) return;
  try {
    const { data } = await forThisUser(ApiClient.points.getShopPointsInfo({ shopID: String(shopID) }));
    Store.update(STATEKEYS.POINTS_CURRENT_INFO, data);
  } catch (error) {
    console.log('积分刷新失败', error);
  }
};
