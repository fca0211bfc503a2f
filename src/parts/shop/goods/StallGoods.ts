import { ApiClient } from '../../../framework/api/ApiClient';
import type { GoodsRow } from '../../../framework/api/records/goods';
import type { RequestError } from '../../../framework/api/RequestError';
import { retryOnNetworkError } from '../../../utils/common/retryOnNetworkError';
import { GoodsPages } from '../../goods/list/GoodsPages';
import { isLastPage } from '../../list/isLastPage';
import type { PageOf } from '../../list/Pages';
import { machiningParams, machiningRes, type StallGoodsInput } from './ShopGoodsListMapper';

/** What the buyer narrows and orders a stall's goods by. */
export interface StallGoodsChoice {
  sort?: string;
  /** Similar goods stand for each other. */
  isMerge?: boolean;
  isVideo?: boolean;
}

export interface StallGoodsScope extends Omit<StallGoodsInput, 'sort' | 'video' | 'page'> {
  /** The stall's site, where it is known before the goods. */
  zdid?: number;
  itemStatus?: number[];
}

const PAGE_SIZE = 20;

/** The goods of one stall, or those of them that a search or a category finds. */
export class StallGoods extends GoodsPages<StallGoodsChoice> {
  protected override readonly failureWords = '加载失败';

  constructor(
    private readonly scope: StallGoodsScope,
    choice: StallGoodsChoice = {},
  ) {
    super(scope.zdid ?? 0, choice);
  }

  /** When it can't be had, what is still on the screen counts again. */
  override async choose(choice: StallGoodsChoice): Promise<RequestError | undefined> {
    const failure = await super.choose(choice);
    if (failure && this.view.rows.length > 0) this.requestedChoice = this.shownChoice;
    return failure;
  }

  protected override async fetchPage(page: number, choice: StallGoodsChoice): Promise<PageOf<GoodsRow>> {
    const { sort, isMerge = false, isVideo = false } = choice;
    const query = machiningParams({ ...this.scope, page, sort, video: isVideo ? 1 : 0 });
    const { itemStatus } = this.scope;
    const { data } = await retryOnNetworkError(() =>
      ApiClient.market.getShopGoodsList({ ...query, pageSize: PAGE_SIZE, isMerge, ...(itemStatus && { itemStatus }) }),
    );
    const { items, total } = machiningRes(data);
    this.zdid = data.shop?.zdid ?? this.zdid;
    return { rows: items, isLast: isLastPage({ items, total }, page, PAGE_SIZE), total };
  }

  /** Nobody advertises among a stall's goods. */
  protected override fetchPromotes(): Promise<undefined> {
    return Promise.resolve(undefined);
  }
}
