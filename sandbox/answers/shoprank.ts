import { timeText } from '../world/Clock';
import { searchGoods } from '../world/goods/searchGoods';
import { goodsPicture } from '../world/goods/goodsPictures';
import { countUploads } from '../world/history/stallHistory';
import { pageOf } from '../world/paging';
import { boardsOf, DAYS, findBoard, placeOn, PLACES, type Board } from '../world/stalls/rankings';
import type { World } from '../world/World';
import type { ShopRankTask } from '@/framework/api/records/shopRank';
import type { Answers } from './answer';
import { stallOnBoard } from './shapes/stall';
import { stallOf } from './stalls/stallOf';

const DAY = 86400;

const rankTask = (world: World, { id, title, category }: Board): ShopRankTask => {
  const now = world.clock.now();
  return {
    id,
    title,
    startTime: timeText(now - DAYS * DAY),
    endTime: timeText(now - DAY),
    condition: JSON.stringify({ limit: PLACES, dateRange: DAYS, cateID: category?.cid }),
  };
};

const kinds = { newBoard: 'new', cateBoard: 'category' } as const;

export const shoprank: Answers<'shoprank'> = {
  getTaskList: (world, { siteID, rankType }) => ({
    items: boardsOf(world, siteID, rankType ? kinds[rankType as keyof typeof kinds] : 'total').map((board) =>
      rankTask(world, board),
    ),
  }),

  getShopList: (world, { taskID, ...asked }) => {
    const rows = (findBoard(world, taskID)?.places ?? []).map((place, index) => ({ ...place, sort: index + 1 }));
    return {
      ...pageOf(rows, asked, ({ stall, score, uploads, sort }) => ({
        shopID: stall.sid,
        sort,
        items: searchGoods(world, { shopIDs: [stall.sid] })
          .slice(0, 3)
          .map((goods) => ({ item_pic_url: goodsPicture(goods) })),
        totalScore: score,
        // Owners see the same number in their charts.
        uploadCount: stall.ownerId ? countUploads(world, stall, DAYS) : uploads,
        shopInfo: stallOnBoard(stall),
      })),
      // The rankings are calculated once, when the world is created.
      completed: 1,
    };
  },

  /** The category ranking in which a stall has its best place. */
  getShopBestMainCateRank: (world, { shop_id, cate_ids }) => {
    const stall = stallOf(world, shop_id);
    const numbers = cate_ids.map(Number);
    const [best] = boardsOf(world, stall.zdid, 'category')
      .filter((board) => board.category && numbers.includes(board.category.cid))
      .map((board) => ({ board, sort: placeOn(board, stall) }))
      .filter(({ sort }) => sort > 0)
      .toSorted((one, other) => one.sort - other.sort);
    return best ? { rank: { sort: best.sort }, task: rankTask(world, best.board) } : {};
  },
};
