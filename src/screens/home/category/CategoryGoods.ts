import { ApiClient } from '../../../framework/api/ApiClient';
import { GoodsPages, type GoodsPage, type GoodsView, type Promotes } from '../../../parts/goods/list/GoodsPages';
import type { SortParams } from '../../../parts/goods/sort/sortTabs';
import { askAgain } from '../../../utils/common/askAgain';

const PAGE_SIZE = 20;
const MAX_PAGE_INDEX = 15;

/** The goods of one category of a site, in the order that was chosen. */
export class CategoryGoods extends GoodsPages<SortParams> {
  protected override readonly failureWords = '加载宝贝数据失败';

  /** The last page loaded. */
  private pageIndex = 0;

  constructor(
    zdid: number,
    private readonly categoryId: number,
    onChange: (view: GoodsView) => void,
  ) {
    super(zdid, onChange, {});
  }

  private fetchPage = async (page: number, { sort, like }: SortParams): Promise<GoodsPage> => {
    const query = {
      site_id: this.zdid,
      new_cate_id: this.categoryId,
      sort,
      like: String(like ?? ''),
      page,
      page_size: PAGE_SIZE,
    };
    const { data } = await askAgain(() => ApiClient.search.getGoodsSearchResult(query));
    const rows = data?.items ?? [];
    // A short page isn't the last one: the platform leaves out what was sold meanwhile.
    return { rows, isLast: rows.length === 0 || page >= MAX_PAGE_INDEX };
  };

  protected override async loadFirst(run: object, order: SortParams): Promise<void> {
    const page = await this.fetchPage(1, order);
    if (run !== this.run) return;
    this.pageIndex = 1;
    this.begin(run, page);
  }

  protected override async nextPage(order: SortParams): Promise<GoodsPage> {
    const { run, pageIndex } = this;
    const page = await this.fetchPage(pageIndex + 1, order);
    if (run === this.run) this.pageIndex = pageIndex + 1;
    return page;
  }

  protected override async fetchPromotes(): Promise<Promotes | undefined> {
    const placement = {
      site_id: this.zdid,
      cate_id: this.categoryId || undefined,
      advert_title: 'index.goods',
    } as const;
    const { data } = await ApiClient.market.getPromoteList(placement);
    return data;
  }
}
