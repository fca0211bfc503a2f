import type { GoodsRow } from '@/framework/api/records/goods';
import { GoodsPages } from '@/parts/goods/list/GoodsPages';
import type { PageOf } from '@/parts/list/Pages';
import type { GoodsChoice } from './goodsChoice';

/** Goods that can be searched, filtered and sorted. */
export abstract class FilteredGoods extends GoodsPages<GoodsChoice> {
  protected override readonly failureWords = '获取宝贝失败';

  constructor(choice: GoodsChoice) {
    super(choice.site_id, choice);
  }

  protected override showFirstPage(page: PageOf<GoodsRow>): void {
    this.zdid = this.requestedChoice.site_id;
    super.showFirstPage(page);
  }
}
