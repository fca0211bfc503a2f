import { useCallback, useEffect } from 'react';
import { ApiClient } from '../../../../framework/api/ApiClient';
import { Store } from '../../../../framework/store/Store';
import { STATEKEYS } from '../../../../framework/store/stateKeys';
import { useStored } from '../../../../framework/store/useStored';
import { toastFailure } from '../../../../utils/common/toastFailure';

const { POINTS_LEVEL_CONFIG } = STATEKEYS;

/** The levels that stalls can reach, read once in a run unless somebody asks for them again. */
export const useLevels = () => {
  const levels = useStored(POINTS_LEVEL_CONFIG);
  const loadLevels = useCallback(async (): Promise<void> => {
    try {
      Store.update(POINTS_LEVEL_CONFIG, (await ApiClient.points.getLevelConfig()).data.items);
    } catch (error) {
      toastFailure(error, '获取积分等级配置失败，请下拉刷新');
    }
  }, []);
  useEffect(() => {
    if (!Store.get(POINTS_LEVEL_CONFIG)?.length) void loadLevels();
  }, [loadLevels]);
  return { levels: levels?.length ? levels : undefined, loadLevels };
};
