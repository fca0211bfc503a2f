import type { FlagshipChoice } from '../../../filters/shop/flagshipPanels';
import { ApiClient } from '../../../framework/api/ApiClient';
import type { GoodsRow } from '../../../framework/api/records/goods';
import type { GoodsIndexQuery } from '../../../framework/api/records/goodsSearch';
import { GoodsPages } from '../../../parts/goods/list/GoodsPages';
import type { PageOf } from '../../../parts/list/Pages';
import { askAgain } from '../../../utils/common/askAgain';

const PAGE_SIZE = 20;

/** What the flagship stalls of a site sell. */
export class FlagshipGoods extends GoodsPages<FlagshipChoice> {
  protected override readonly failureWords = '获取宝贝数据异常';

  protected override async fetchPage(page: number, choice: FlagshipChoice): Promise<PageOf<GoodsRow>> {
    const { sort, bySales, keyword, categories } = choice;
    const query: GoodsIndexQuery = {
      siteId: String(this.zdid),
      feature: ['flagship'],
      itemStatus: [1],
      isShow: 1,
      page,
      pageSize: PAGE_SIZE,
      ...(keyword && { keyword }),
      ...(categories.length > 0 && { childIds: [...categories] }),
      ...(bySales && { customOrder: [{ asc: false, field: 'daifa_num' }] }),
      ...(sort && { sort: sort as GoodsIndexQuery['sort'], type: 'daily-new' }),
    };
    const { data } = await askAgain(() => ApiClient.item.getEsItemList(query));
    return { rows: data.items, isLast: page >= data.pageCount };
  }

  protected override fetchPromotes(): Promise<undefined> {
    return Promise.resolve(undefined);
  }
}
