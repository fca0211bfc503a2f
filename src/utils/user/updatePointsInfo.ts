import { ApiClient } from '../../framework/api/ApiClient';
import type { PointsInfo } from '../../framework/api/records/points';
import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { latestOnly } from '../common/latestOnly';
import { forThisUser } from './forThisUser';

/** A stall that never had any points has no account. */
const noPoints = { id: 0, level: 0, accumulatedPoints: 0, currentPoints: 0 };

/** Loads a stall's points into the Store, under the stall's own key. */
export const loadPointsInfo = latestOnly(
  async (shopID: number): Promise<PointsInfo> => {
    const { data } = await forThisUser(ApiClient.points.getShopPointsInfo({ shopID }));
    return { ...noPoints, shopID, ...(data as PointsInfo | null) };
  },
  (info) =>
    Store.update(STATEKEYS.POINTS_CURRENT_INFO, { ...Store.get(STATEKEYS.POINTS_CURRENT_INFO), [info.shopID]: info }),
  (shopID) => shopID,
);

/** Reloads a stall's points if they have been loaded before. Never fails. */
export const updatePointsInfo = async (shopID: number): Promise<void> => {
  if (!Store.get(STATEKEYS.POINTS_CURRENT_INFO)?.[shopID]) return;
  try {
    await loadPointsInfo(shopID);
  } catch (error) {
    console.log('积分刷新失败', error);
  }
};
