import { ApiClient } from '../../../framework/api/ApiClient';
import type { GoodsRow, GoodsSort } from '../../../framework/api/records/goods';
import type { SameTitleQuery } from '../../../framework/api/records/goodsSearch';
import type { PageOf } from '../../../parts/list/Pages';
import { askAgain } from '../../../utils/common/askAgain';
import { stringToArray } from '../../../utils/common/stringToArray';
import { ChosenGoods } from '../goods/ChosenGoods';
import type { GoodsChoice } from '../goods/goodsChoice';

export const toTitleQuery = (choice: GoodsChoice, page: number): SameTitleQuery => ({
  page,
  siteId: String(choice.site_id),
  itemTitle: choice.keyword,
  sort: (choice.sort ?? '') as GoodsSort | '',
  isMerge: Boolean(choice.ml),
  cateIds: [choice.cate_id, choice.sub_cate_id].filter(Boolean).map(String),
  colors: stringToArray(choice.color),
  sizes: stringToArray(choice.size),
  feature: stringToArray(choice.feature),
  marketIds: stringToArray(choice.market_ids),
  like: stringToArray(choice.like),
  shopServiceNums: stringToArray(choice.service).map(Number),
  itemCreateGte: choice.new_time_start,
  itemCreateLte: choice.new_time_end,
  piFaPriceGt: choice.price_egt,
  piFaPriceLt: choice.price_elt,
});

/** The goods of all stalls that bear one title. */
export class SameTitleGoods extends ChosenGoods {
  protected override async fetchPage(page: number, choice: GoodsChoice): Promise<PageOf<GoodsRow>> {
    const { data } = await askAgain(() => ApiClient.search.getGoodsByTitle(toTitleQuery(choice, page)));
    return { rows: data.items, isLast: data.items.length < data.pageSize };
  }

  protected override fetchPromotes = async () => undefined;
}
