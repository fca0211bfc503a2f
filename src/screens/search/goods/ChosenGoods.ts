import type { GoodsRow } from '../../../framework/api/records/goods';
import type { RequestError } from '../../../framework/api/RequestError';
import { GoodsPages } from '../../../parts/goods/list/GoodsPages';
import type { PageOf } from '../../../parts/list/Pages';
import type { GoodsChoice } from './goodsChoice';

/** Goods that are searched, filtered and ordered. */
export abstract class ChosenGoods extends GoodsPages<GoodsChoice> {
  protected override readonly failureWords = '获取宝贝失败';
  /** While a panel over the list goes on showing the choice. */
  protected override readonly dropsOldRows = true;

  constructor(choice: GoodsChoice) {
    super(choice.site_id, choice);
  }

  /** What the list shows, or is about to show. */
  get choice(): GoodsChoice {
    return this.chosen;
  }

  /** When it can't be had, what is still on the screen counts again. */
  override async choose(choice: GoodsChoice): Promise<RequestError | undefined> {
    const failure = await super.choose(choice);
    if (failure && this.view.rows.length > 0) {
      this.chosen = this.shown;
      this.show({});
    }
    return failure;
  }

  protected override begin(page: PageOf<GoodsRow>): void {
    this.zdid = this.chosen.site_id;
    super.begin(page);
  }
}
