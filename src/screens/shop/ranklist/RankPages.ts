import { ApiClient } from '../../../framework/api/ApiClient';
import type { ShopRankTask } from '../../../framework/api/records/shopRank';
import { Pages, type PageOf, type PagesView } from '../../../parts/list/Pages';
import type { ShopItem } from '../../../parts/shop/list/ShopItem';
import { askAgain } from '../../../utils/common/askAgain';
import { formatShopRankItem, placesOf } from './rankRows';

const PAGE_SIZE = 20;

/** The stalls of one ranking, in their places. */
export class RankPages extends Pages<ShopItem> {
  /** Names the count that the rows come from: places of two counts don't fit together. */
  private count?: number;

  constructor(
    private readonly task: ShopRankTask,
    private readonly zdid: number,
    onChange: (view: PagesView<ShopItem>) => void,
    /** The places were counted anew while somebody read them. */
    private readonly onRecount: () => void,
  ) {
    super({ choice: undefined, onChange });
  }

  protected override keyOf = ({ shopID }: ShopItem): unknown => shopID;

  protected override async fetchPage(page: number): Promise<PageOf<ShopItem>> {
    const { run } = this;
    const query = { page, pageSize: PAGE_SIZE, taskID: this.task.id };
    const { data } = await askAgain(() => ApiClient.shoprank.getShopList(query));
    if (page > 1 && data.completed !== this.count) {
      if (run === this.run) this.onRecount();
      return { rows: [], isLast: true };
    }
    if (run === this.run) this.count = data.completed;
    const left = placesOf(this.task, this.zdid) - (page - 1) * PAGE_SIZE;
    return {
      rows: data.items.slice(0, left).map(formatShopRankItem),
      isLast: page >= data.pageCount || left <= PAGE_SIZE,
    };
  }
}
