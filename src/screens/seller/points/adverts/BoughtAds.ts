import { ApiClient } from '../../../../framework/api/ApiClient';
import type { AdBuyRecord } from '../../../../framework/api/records/points';
import type { RequestError } from '../../../../framework/api/RequestError';
import type { FilterMap } from '../../../../filters/FilterPanel';
import { filtersToParam } from '../../../../filters/state/filtersToParam';
import { Pages, type PageOf } from '../../../../parts/list/Pages';

const PAGE_SIZE = 10;

/** The advert slots that a stall has bought and fills itself. */
export class BoughtAds extends Pages<AdBuyRecord, FilterMap> {
  protected override readonly failureWords = '获取购买的广告位失败';

  constructor(private readonly shopID: number) {
    super({});
  }

  /** What the list shows, or is about to show. */
  get filters(): FilterMap {
    return this.chosen;
  }

  /** When it can't be had, what is still on the screen counts again. */
  override async choose(filters: FilterMap): Promise<RequestError | undefined> {
    const failure = await super.choose(filters);
    if (failure && this.view.rows.length > 0) {
      this.chosen = this.shown;
      this.show({});
    }
    return failure;
  }

  override keyOf = ({ id }: AdBuyRecord): number => id;

  protected override async fetchPage(page: number, filters: FilterMap): Promise<PageOf<AdBuyRecord>> {
    const asked = { shopID: this.shopID, ...filtersToParam(filters), page, pageSize: PAGE_SIZE };
    const { items } = (await ApiClient.points.getBoughtAdRecords(asked)).data;
    return { rows: items, isLast: items.length < PAGE_SIZE };
  }
}
