import { GoodsKeys } from '@/filters/slideout/goodsFilters';
import { isPanelSelect } from '@/filters/state/filterMap';
import type { GoodsIndexQuery } from '@/framework/api/records/goodsSearch';
import { getAppConfig } from '@/framework/config/appConfig';
import type { GoodsChoice } from '@/screens/search/goods/goodsChoice';
import { ChannelGoods } from '../ChannelGoods';

export const HomeWareCateInfo = { id: 138, cid: 1625, display_name: '内衣/家居服' } as const;

/** The markets of a site that sell homeware. Empty means all. */
export const homewareMarkets = async (site: number): Promise<string[]> => {
  const { omewareMarkets = [] } = await getAppConfig();
  const mids = omewareMarkets.find((entry) => entry.site === site)?.mids ?? '';
  return mids.split(',').filter(Boolean);
};

/** Underwear and homewear of the better stalls. */
export class HomewareGoods extends ChannelGoods {
  protected override async channelQuery({ site_id, filters }: GoodsChoice): Promise<GoodsIndexQuery> {
    const markets = isPanelSelect(filters, { key: GoodsKeys.market }) ? [] : await homewareMarkets(site_id);
    return {
      cateIds: [String(HomeWareCateInfo.cid)],
      notShopVipLevel: [0, 1],
      ...(markets.length > 0 && { marketIds: markets }),
    };
  }
}
