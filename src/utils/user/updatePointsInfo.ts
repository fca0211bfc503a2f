import { ApiClient } from '../../framework/api/ApiClient';
import type { PointsInfo } from '../../framework/api/records/points';
import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { forThisUser } from './forThisUser';

/** A stall that never had any has no account. */
const noPoints = { id: 0, level: 0, accumulatedPoints: 0, currentPoints: 0 };

let asked = 0;
/** By stall: which load its points come from. An answer that was overtaken by a later one tells old points. */
const loaded = new Map<number, number>();

/** Loads a stall's points into the Store, where each stall has its own. */
export const loadPointsInfo = async (shopID: number): Promise<PointsInfo> => {
  const load = (asked += 1);
  const { data } = await forThisUser(ApiClient.points.getShopPointsInfo({ shopID: String(shopID) }));
  const info: PointsInfo = { ...noPoints, shopID, ...(data as PointsInfo | null) };
  if (load > (loaded.get(shopID) ?? 0)) {
    loaded.set(shopID, load);
    Store.update(STATEKEYS.POINTS_CURRENT_INFO, { ...Store.get(STATEKEYS.POINTS_CURRENT_INFO), [shopID]: info });
  }
  return info;
};

/** Loads a stall's points again when they are known, and so on show. Never fails. */
export const updatePointsInfo = async (shopID: number): Promise<void> => {
  if (!Store.get(STATEKEYS.POINTS_CURRENT_INFO)?.[shopID]) return;
  try {
    await loadPointsInfo(shopID);
  } catch (error) {
    console.log('积分刷新失败', error);
  }
};
