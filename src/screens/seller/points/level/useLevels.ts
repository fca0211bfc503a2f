import { ApiClient } from '@/framework/api/ApiClient';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { useStored } from '@/framework/store/useStored';
import { useResource } from '@/parts/loading/useResource';

const { POINTS_LEVEL_CONFIG } = STATEKEYS;

const fetchLevels = async () => {
  const { data } = await ApiClient.points.getLevelConfig();
  Store.update(POINTS_LEVEL_CONFIG, data.items);
  return data.items;
};

/** The levels that stalls can reach, loaded once per run unless refreshed. */
export const useLevels = () => {
  const levels = useStored(POINTS_LEVEL_CONFIG);
  const loadedLevels = levels?.length ? levels : undefined;
  const { refresh } = useResource('levels', fetchLevels, {
    value: loadedLevels,
    failureWords: '获取积分等级配置失败，请下拉刷新',
    reloadAfter: 'overnight',
  });
  return { levels: loadedLevels, loadLevels: refresh };
};
