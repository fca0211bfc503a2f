/*
 * Lists the goods of one stall in the order that its page shows them. The query becomes a goods
 * search limited to this stall, and the result is then regrouped by the word that led the buyer
 * there.
 */
import type { ShopGoodsListQuery } from '@/framework/api/records/goodsSearch';
import type { Goods } from '../../world/goods/goods';
import { searchGoods } from '../../world/goods/searchGoods';
import type { Stall } from '../../world/stalls/stalls';
import type { World } from '../../world/World';

/**
 * A sort type without an entry here falls back to the usual order below.
 */
const sorts: Partial<Record<ShopGoodsListQuery['sortType'], { field: string; asc: boolean }>> = {
  newDesc: { field: 'item_created', asc: false },
  pifaPriceAsc: { field: 'item_price_pifa', asc: true },
  pifaPriceDesc: { field: 'item_price_pifa', asc: false },
  orderNumDesc: { field: 'daifa_num', asc: false },
};

const usual = [
  { field: 'item_extend.recommend', asc: false },
  { field: 'random_sort_index', asc: false },
];

/** The goods that a stall's page lists. If the buyer found the stall by a keyword, matching goods come first. */
export const shopGoods = (world: World, { sid }: Stall, query: ShopGoodsListQuery): Goods[] => {
  const sort = sorts[query.sortType];
  // keyWord is part of the search itself, whereas mainCateNameKeyWord below only moves goods and
  // removes none.
  const goods = searchGoods(world, {
    shopIDs: [sid],
    keyword: query.keyWord,
    cateIds: [query.cateID, ...(query.shopCidStrArr ?? [])].filter(Boolean).map(String),
    feature: Number(query.isVideo) ? ['video'] : [],
    isMerge: query.isMerge,
    itemStatus: query.itemStatus,
    itemCreateGte: query.itemCreateGte,
    customOrder: sort ? [sort] : usual,
  });
  const word = query.mainCateNameKeyWord?.toLowerCase() ?? '';
  // Filtering twice keeps the sorted order within both groups: of a, B, c, D with B and D
  // matching, the result is B, D, a, c.
  return [true, false].flatMap((isAskedFor) => goods.filter((one) => one.searchText.includes(word) === isAskedFor));
};
