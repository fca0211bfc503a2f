import { getSubCategory } from '@/filters/panels/siteLists';
import { ApiClient } from '@/framework/api/ApiClient';
import type { GoodsRow } from '@/framework/api/records/goods';
import type { GoodsIndexQuery } from '@/framework/api/records/goodsSearch';
import { getCommonAdvertByRulesId } from '@/utils/advert/getCommonAdvertByRulesId';
import { getShuffleList } from '@/utils/common/getShuffleList';
import { ChannelGoods } from './ChannelGoods';

export const KidswearCateInfo = { id: 164, cid: 50008165, display_name: '童装' } as const;

const GOODS_PER_STALL = 2;
const MAX_STALLS = 100;

/** The stalls that advertise in this channel. */
const fetchAdvertStalls = async (zdid: number): Promise<number[]> => {
  const { items = [] } = await getCommonAdvertByRulesId({ rule_ids: ['3', '4'], page_rule: 'sks-kid', site_id: zdid });
  return items.flatMap((rule) => rule.items).flatMap(({ shop_id }) => shop_id || []);
};

const fetchBestStalls = async (query: GoodsIndexQuery, mainSellers: string[]): Promise<number[]> => {
  const { data } = await ApiClient.market.searchESShop({
    zdid: query.siteId,
    page: 1,
    pageSize: MAX_STALLS,
    vipLevelGt: 1,
    mainSellers,
    marketIds: query.marketIds,
    service: query.shopServiceNums?.map(String),
    is_flagship: query.feature?.includes('flagship') ? 1 : undefined,
  });
  return data.map(({ sid }) => sid);
};

/** Children's clothing. */
export class KidswearGoods extends ChannelGoods {
  protected override channelQuery(): GoodsIndexQuery {
    return { newCateIds: [String(KidswearCateInfo.id)] };
  }

  /** The newest goods of the stalls that advertise, then one of each of the best stalls. */
  protected override async fetchPromoted(query: GoodsIndexQuery): Promise<readonly GoodsRow[]> {
    const site = query.siteId ?? 0;
    const { items: groups } = await getSubCategory(site, KidswearCateInfo.id);
    const cateIds = groups.flatMap(({ items = [] }) => items.map(({ cid }) => String(cid)));
    const [paying, best] = await Promise.all([fetchAdvertStalls(site), fetchBestStalls(query, cateIds)]);
    const sids = [...new Set([...paying, ...best])];
    if (sids.length === 0) return [];
    const { data } = await ApiClient.user.getShopPartOfGoods({
      ...query,
      cateIds,
      shopIDs: sids,
      limit: GOODS_PER_STALL,
      sort: 'new_desc',
    });
    const isPaying = ({ sid }: { sid: number }): boolean => paying.includes(sid);
    const ofPaying = data.items.filter(isPaying).flatMap(({ items }) => items);
    const ofBest = data.items.filter((stall) => !isPaying(stall)).flatMap(({ items }) => items.slice(0, 1));
    return [...getShuffleList(ofPaying), ...getShuffleList(ofBest)];
  }
}
