import { ApiClient } from '@/framework/api/ApiClient';
import type { DailyTask, TodayTasks } from '@/framework/api/records/points';

const none: DailyTask = { count: 0, max: 0, everyPoints: 0 };

export const fetchTodayTasks = async (sid: number): Promise<TodayTasks> => {
  const { data } = await ApiClient.points.getTodayTasks({ shopID: sid });
  return {
    sign: { ...none, ...data.sign },
    shareShop: { ...none, ...data.shareShop },
    shareGoods: { ...none, ...data.shareGoods },
  };
};

/** The task earns no more points today. */
export const isDone = ({ count, max }: DailyTask): boolean => count >= max;
