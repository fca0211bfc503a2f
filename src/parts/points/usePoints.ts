import { useEffect } from 'react';
import type { PointsInfo } from '@/framework/api/records/points';
import { childKey } from '@/framework/store/stateKey';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { useStored } from '@/framework/store/useStored';
import { loadPointsInfo } from '@/utils/user/updatePointsInfo';
import { useResource } from '../loading/useResource';

/**
 * A stall's points as last known, reloaded whenever `round` changes. `load` shows its own errors and then returns
 * undefined.
 */
export const usePoints = (sid: number, round = 0) => {
  const key = childKey(STATEKEYS.POINTS_CURRENT_INFO, sid);
  const points = useStored(key);
  const { failure, refresh } = useResource(sid, () => loadPointsInfo(sid), {
    failureWords: '获取积分信息失败，请下拉刷新',
  });
  useEffect(() => {
    if (round > 0) void refresh();
  }, [round, refresh]);
  const load = async (): Promise<PointsInfo | undefined> => ((await refresh()) ? undefined : Store.get(key));
  return { points, hasFailed: Boolean(failure) && !points, load };
};
