import { ApiClient } from '../../../framework/api/ApiClient';
import type { ShopRankTask } from '../../../framework/api/records/shopRank';
import { askAgain } from '../../../utils/common/askAgain';
import { toastFailure } from '../../../utils/common/toastFailure';
import { namesCategory } from '../../../utils/shop/getShopTopRankingCategory';

export const RankTypeMap = { total: '排行总榜', new: '档口新榜', category: '类目榜' } as const;
export type RankType = keyof typeof RankTypeMap;

export interface Board {
  type: RankType;
  /** Of a category board the one to begin with. */
  task: ShopRankTask;
  /** One for each category. */
  tasks: readonly ShopRankTask[];
}

const CACHE = { maxCacheTimes: 3, expire: 300 };

const kinds = {
  total: { cycleType: 'day' },
  new: { rankType: 'newBoard' },
  category: { rankType: 'cateBoard' },
} as const;

/** A board that can't be had is left out. */
const fetchTasks = async (type: RankType, siteID: number): Promise<ShopRankTask[]> => {
  try {
    const query = { page: 1, pageSize: 100, siteID, ...kinds[type] };
    const { data } = await askAgain(() => ApiClient.shoprank.getTaskList(query, { cache: CACHE }));
    return data.items;
  } catch (error) {
    toastFailure(error, `获取${RankTypeMap[type]}失败`);
    return [];
  }
};

/** A ranking by its own number, or that of a category. */
export interface WantedRanking {
  rankID?: number | string;
  cate_id?: number | string;
}

const isWanted =
  ({ rankID, cate_id }: WantedRanking) =>
  ({ id, condition }: ShopRankTask): boolean =>
    String(id) === String(rankID) || Boolean(cate_id && namesCategory(condition, String(cate_id)));

/** The boards of a site, those with a place first in their order. */
export const fetchBoards = async (siteID: number, wanted: WantedRanking): Promise<Board[]> => {
  const types = Object.keys(RankTypeMap) as RankType[];
  const lists = await Promise.all(types.map((type) => fetchTasks(type, siteID)));
  return types.flatMap((type, index) => {
    const tasks = lists[index] ?? [];
    const task = (type === 'category' && tasks.find(isWanted(wanted))) || tasks[0];
    return task ? { type, task, tasks } : [];
  });
};

/** Where the board with a certain ranking stands; 0 when there is none. */
export const placeOfRanking = (boards: readonly Board[], wanted: WantedRanking): number =>
  Math.max(
    0,
    boards.findIndex(({ type, tasks }) => type !== 'total' && tasks.some(isWanted(wanted))),
  );
