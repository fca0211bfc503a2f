import type { SupplyChainChoice } from '../../../filters/shop/supplyChainPanels';
import { ApiClient } from '../../../framework/api/ApiClient';
import type { GoodsRow } from '../../../framework/api/records/goods';
import { GoodsPages } from '../../../parts/goods/list/GoodsPages';
import type { PageOf } from '../../../parts/list/Pages';
import { askAgain } from '../../../utils/common/askAgain';

const PAGE_SIZE = 100;

/** What the source factories of a site sell. */
export class SupplyChainGoods extends GoodsPages<SupplyChainChoice> {
  protected override readonly failureWords = '获取宝贝数据异常';

  protected override async fetchPage(page: number, choice: SupplyChainChoice): Promise<PageOf<GoodsRow>> {
    const query = { ...choice, siteID: this.zdid, page, pageSize: PAGE_SIZE, isFilterVIP: 1 } as const;
    const { data } = await askAgain(() => ApiClient.item.getSupplyChainItemList(query));
    return { rows: data.items, isLast: data.items.length === 0 || page * PAGE_SIZE >= (data.total || Infinity) };
  }

  protected override fetchPromotes(): Promise<undefined> {
    return Promise.resolve(undefined);
  }
}
