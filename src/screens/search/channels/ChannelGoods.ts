import { ApiClient } from '../../../framework/api/ApiClient';
import type { GoodsRow } from '../../../framework/api/records/goods';
import type { GoodsIndexQuery } from '../../../framework/api/records/goodsSearch';
import type { Page } from '../../../framework/api/records/paging';
import { isLastPage } from '../../../parts/list/isLastPage';
import type { PageOf } from '../../../parts/list/Pages';
import { retryOnNetworkError } from '../../../utils/common/retryOnNetworkError';
import { ChosenGoods } from '../goods/ChosenGoods';
import { extra } from '../goods/extra';
import type { GoodsChoice } from '../goods/goodsChoice';
import { toQuery } from '../goods/searchRequests';

/** Channels show no dearer goods unless people ask for them, by the highest price or by the lowest. In yuan. */
const DEAREST = 666;

/** The goods of one channel, in the usual order below those that it puts forward. */
export abstract class ChannelGoods extends ChosenGoods {
  /** What makes the channel's goods. */
  protected abstract narrowTo(choice: GoodsChoice): Promise<GoodsIndexQuery> | GoodsIndexQuery;

  protected async fetchLeading(_query: GoodsIndexQuery): Promise<readonly GoodsRow[]> {
    return [];
  }

  protected async ask(query: GoodsIndexQuery): Promise<Page<GoodsRow>> {
    return (await ApiClient.item.getEsItemList(query)).data;
  }

  protected override async fetchPage(page: number, choice: GoodsChoice): Promise<PageOf<GoodsRow>> {
    const [asked, own] = await Promise.all([toQuery(choice, page), this.narrowTo(choice)]);
    const isDear = (asked.piFaPriceGt ?? 0) >= DEAREST;
    const { isMerge, ...query } = { ...(!isDear && { piFaPriceLt: DEAREST }), ...asked, ...own };
    const merged = isMerge ? { ...query, filterIsMergeIn: [0] } : query;
    const isLed = page === 1 && query.sort === 'default';
    const [leading, found] = await Promise.all([
      isLed ? extra(this.fetchLeading(merged), []) : [],
      retryOnNetworkError(() => this.ask(merged)),
    ]);
    return { rows: [...leading, ...found.items], isLast: isLastPage(found, page, found.pageSize) };
  }

  protected override async fetchPromotes(): Promise<undefined> {
    return undefined;
  }
}
