import type { FlagshipChoice } from '../../../filters/shop/flagshipPanels';
import { ApiClient } from '../../../framework/api/ApiClient';
import type { FlagshipShopRow } from '../../../framework/api/records/seller';
import { Pages, type PageOf, type PagesView } from '../../../parts/list/Pages';
import { askAgain } from '../../../utils/common/askAgain';
import { supplementShopsCrossSiteInfo } from '../../../utils/user/supplementShopsCrossSiteInfo';

export type FlagshipStall = FlagshipShopRow & { is_cross_site?: boolean };

const PAGE_SIZE = 20;

/** The flagship stalls of a site. */
export class FlagshipStalls extends Pages<FlagshipStall, FlagshipChoice> {
  constructor(
    private readonly zdid: number,
    onChange: (view: PagesView<FlagshipStall>) => void,
    choice: FlagshipChoice,
  ) {
    super({ choice, onChange });
  }

  protected override keyOf = ({ shop_id }: FlagshipStall): number => shop_id;

  protected override async fetchPage(page: number, choice: FlagshipChoice): Promise<PageOf<FlagshipStall>> {
    const { sort = 'default', keyword, categories, market_ids, floor_ids } = choice;
    const { data } = await askAgain(() =>
      ApiClient.seller.postEsShopList({
        zdid: this.zdid,
        is_flagship: 1,
        sort: sort === 'sale' ? sort : 'default',
        isRandom: sort !== 'sale',
        page,
        pageSize: PAGE_SIZE,
        ...(keyword && { keyword }),
        ...(categories.length > 0 && { main_cate_ids: [...categories] }),
        ...(market_ids && { market_ids: [market_ids] }),
        ...(floor_ids && { floor_ids: [floor_ids].flat() }),
      }),
    );
    return { rows: await supplementShopsCrossSiteInfo(data.items, 'shop_id'), isLast: page >= data.pageCount };
  }
}
