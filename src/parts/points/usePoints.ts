import { useCallback, useEffect, useRef, useState } from 'react';
import type { PointsInfo } from '../../framework/api/records/points';
import { below } from '../../framework/store/stateKey';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { useStored } from '../../framework/store/useStored';
import { toastFailure } from '../../utils/common/toastFailure';
import { loadPointsInfo } from '../../utils/user/updatePointsInfo';

/** A stall's points as last known, loaded anew with each other `round`. `load` says what went wrong and gives nothing. */
export const usePoints = (shopId: number, round?: number) => {
  const points = useStored(below(STATEKEYS.POINTS_CURRENT_INFO, shopId));
  const [hasFailed, setFailed] = useState(false);
  const isGone = useRef(false);
  const load = useCallback((): Promise<PointsInfo | undefined> => {
    const fail = (error: unknown): undefined => {
      if (isGone.current) return;
      toastFailure(error, '获取积分信息失败，请下拉刷新');
      setFailed(true);
    };
    return loadPointsInfo(shopId).catch(fail);
  }, [shopId]);
  useEffect(() => void load(), [load, round]);
  useEffect(
    () => () => {
      isGone.current = true;
    },
    [],
  );
  return { points, hasFailed: hasFailed && !points, load };
};
