import type { FilterMap } from '@/filters/FilterPanel';
import { goodsFilters, goodsListQuery } from '@/filters/slideout/goodsFilters';
import { ApiClient } from '@/framework/api/ApiClient';
import type { GoodsRow } from '@/framework/api/records/goods';
import type { LiveIntroduction } from '@/framework/api/records/live';
import { GoodsPages } from '@/parts/goods/list/GoodsPages';
import type { PageOf } from '@/parts/list/Pages';

const MAX_PAGE_INDEX = 40;

type About = Partial<
  Pick<LiveIntroduction, 'gid' | 'keyword' | 'cate_name' | 'cate_id' | 'cate_pid' | 'categoryVisible'>
>;

export const hasCategories = ({ categoryVisible }: About): boolean => categoryVisible ?? true;

/** The room's category, as if people had chosen it. */
const initialFilters = (about: About): FilterMap =>
  hasCategories(about)
    ? goodsFilters({ cate_id: about.cate_pid || undefined, sub_cate_id: about.cate_id || undefined })
    : {};

/** The goods of a live room, filtered and sorted. */
export class LiveIntroGoods extends GoodsPages<FilterMap> {
  protected override readonly failureWords = '请求失败';

  constructor(
    zdid: number,
    private readonly about: About,
  ) {
    super(zdid, initialFilters(about));
  }

  protected override async fetchPage(page: number, filters: FilterMap): Promise<PageOf<GoodsRow>> {
    const { about } = this;
    const { gid, cate_id: ownPart, cate_pid: ownCategory } = about;
    if (!gid) return { rows: [], isLast: true };
    const { cate_id, sub_cate_id, ...narrowed } = goodsListQuery(filters) as ReturnType<typeof goodsListQuery> & {
      sub_cate_id?: number;
    };
    const [category, part] = hasCategories(about) ? [cate_id, sub_cate_id] : [ownCategory, ownPart];
    const { data } = await ApiClient.search.getGoodsSearchResult({
      ...narrowed,
      gid,
      page,
      keyword: ownPart || ownCategory ? undefined : about.cate_name || about.keyword,
      // The search takes one category: the most specific.
      new_cate_id: part || category,
      currentSubId: part,
      currentParentId: part ? undefined : category,
    });
    const rows = data.items;
    return { rows, isLast: rows.length === 0 || page >= MAX_PAGE_INDEX };
  }

  protected override async fetchPromotes(): Promise<undefined> {
    return undefined;
  }
}
