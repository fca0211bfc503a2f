import { ApiClient } from '../../../framework/api/ApiClient';
import type { GoodsRow } from '../../../framework/api/records/goods';
import { EGoodsTag } from '../../../framework/config/enums/goods';
import { getMobileAdvert } from '../../../utils/advert/getMobileAdvert';
import { getShuffleList } from '../../../utils/common/getShuffleList';

/** A stall that is advertised on the hub, with some of its goods. */
export interface SupplyChainAdvertShop {
  shopId: number;
  shopName: string;
  goods: readonly GoodsRow[];
}

const GOODS_PER_SHOP = 4;
const tags = [EGoodsTag.SUPPLYCHAIN];

/** Those that are recommended of each stall, the best first. */
const fetchRecommended = async (siteId: string, shopIDs: number[]): Promise<GoodsRow[]> => {
  const query = { shopIDs, pageSize: 20 * shopIDs.length, page: 1, tags };
  const { data } = await ApiClient.item.getRecommendItems(query);
  const ranked = data.items.toSorted((one, other) => (other.sortIndex || 0) - (one.sortIndex || 0));
  const gids = shopIDs.flatMap((shopId) =>
    ranked
      .filter(({ shopID, goodsID }) => shopID === shopId && goodsID)
      .slice(0, GOODS_PER_SHOP)
      .map(({ goodsID }) => String(goodsID)),
  );
  if (gids.length === 0) return [];
  const details = await ApiClient.item.getEsItemList({ siteId, gids, page: 1, pageSize: gids.length });
  const found = new Map(details.data.items.map((goods) => [String(goods.gid), goods]));
  return gids.flatMap((gid) => found.get(gid) ?? []);
};

const fetchNewest = async (shopIDs: number[]): Promise<GoodsRow[]> => {
  const { data } = await ApiClient.user.getShopPartOfGoods({
    shopIDs: shopIDs.map(String),
    sort: 'new_desc',
    isShow: 1,
    itemStatus: [1],
    isFail: 0,
    tags,
    customOrder: [
      { asc: false, field: 'item_created' },
      { asc: true, field: 'is_fail' },
    ],
    limit: 2 * GOODS_PER_SHOP,
  });
  return data.items.flatMap(({ items }) => items);
};

/** Recommended goods lead, new ones fill up; a stall without either is left out. */
export const toAdvertShops = (
  shopIds: readonly number[],
  recommended: readonly GoodsRow[],
  newest: readonly GoodsRow[],
): SupplyChainAdvertShop[] =>
  shopIds.flatMap((shopId) => {
    const goods = new Map([...recommended, ...newest].filter(({ sid }) => sid === shopId).map((one) => [one.gid, one]));
    const shown = [...goods.values()].slice(0, GOODS_PER_SHOP);
    const [first] = shown;
    return first ? [{ shopId, shopName: first.shop_name, goods: shown }] : [];
  });

/** An extra: without it the hub shows goods alone. */
export const fetchAdvertShops = async (zdid: number): Promise<SupplyChainAdvertShop[]> => {
  try {
    const adverts = await getMobileAdvert({ title: 'SLSJ', site_id: String(zdid), page_type: 'app' });
    const shopIds = [...new Set((adverts?.items ?? []).map(({ shop_id }) => Number(shop_id)).filter(Boolean))];
    if (shopIds.length === 0) return [];
    const [recommended, newest] = await Promise.all([fetchRecommended(String(zdid), shopIds), fetchNewest(shopIds)]);
    return getShuffleList(toAdvertShops(shopIds, recommended, newest));
  } catch (error) {
    console.log('获取广告数据失败', error);
    return [];
  }
};
