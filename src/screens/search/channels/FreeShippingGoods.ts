import { ApiClient } from '@/framework/api/ApiClient';
import type { GoodsRow } from '@/framework/api/records/goods';
import type { GoodsIndexQuery } from '@/framework/api/records/goodsSearch';
import type { Page } from '@/framework/api/records/paging';
import { EGoodsTag } from '@/framework/config/enums/goods';
import { getMobileAdvert } from '@/utils/advert/getMobileAdvert';
import { currentSite } from '@/utils/market/currentSite';
import { ChannelGoods } from './ChannelGoods';

const MAX_PROMOTED = 4;

/** Goods that cost no postage. */
export class FreeShippingGoods extends ChannelGoods {
  protected override channelQuery(): GoodsIndexQuery {
    return { tags: [EGoodsTag.POSTAGEFREE], itemStatus: undefined };
  }

  protected override async search(query: GoodsIndexQuery): Promise<Page<GoodsRow>> {
    return (await ApiClient.item.getFreeShippingList({ ...query, filterIsMergeIn: undefined, isMerge: true })).data;
  }

  protected override async fetchPromoted(query: GoodsIndexQuery): Promise<readonly GoodsRow[]> {
    const placement = { title: 'top.baoyou.app', site_id: currentSite(), page_type: 'app' } as const;
    const adverts = await getMobileAdvert({ ...placement, page: 1, pageSize: 1000, shuffle: true });
    const gids = (adverts?.items ?? []).slice(0, MAX_PROMOTED).flatMap(({ goods_id }) => goods_id || []);
    if (gids.length === 0) return [];
    return (await this.search({ ...query, gids })).items;
  }
}
