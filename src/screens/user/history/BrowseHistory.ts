import { ApiClient } from '../../../framework/api/ApiClient';
import type { BrowsedGoods } from '../../../framework/api/records/browseHistory';
import { Pages, type PageOf, type PagesView } from '../../../parts/list/Pages';
import { askAgain } from '../../../utils/common/askAgain';

/** A goods with the name of the day on which it was looked at. */
export type BrowseRecord = BrowsedGoods & { tab: string };

const PAGE_SIZE = 20;

const fetchRecords = async (page: number): Promise<BrowseRecord[]> => {
  const query = { page, page_size: PAGE_SIZE };
  const { data } = await askAgain(() => ApiClient.goodsbrowsing.getGoodsBrowseHistory(query));
  return data.items.flatMap(({ tab, items }) => items.map((record) => ({ ...record, tab })));
};

/** What the user has looked at, the latest first. */
export class BrowseHistory extends Pages<BrowseRecord> {
  /** Deleted since the first page came: what follows has moved up by so many places. */
  private deleted = 0;

  constructor(onChange: (view: PagesView<BrowseRecord>) => void) {
    super({ choice: undefined, onChange });
  }

  protected override keyOf = ({ id }: BrowseRecord): number => id;

  protected override async fetchPage(page: number): Promise<PageOf<BrowseRecord>> {
    if (page === 1) this.deleted = 0;
    const first = Math.max(1, page - Math.ceil(this.deleted / PAGE_SIZE));
    const pages = await Promise.all(
      Array.from({ length: page - first + 1 }, (_, index) => fetchRecords(first + index)),
    );
    return { rows: pages.flat(), isLast: pages.at(-1)?.length === 0 };
  }

  async delete(ids: readonly number[]): Promise<void> {
    await ApiClient.goodsbrowsing.postDeleteHistory({ ids: ids.join(',') });
    this.deleted += ids.length;
    this.change((rows) => rows.filter(({ id }) => !ids.includes(id)));
  }

  async clear(): Promise<void> {
    await ApiClient.goodsbrowsing.postClearAllBrowseHistory();
    this.change(() => []);
  }
}
