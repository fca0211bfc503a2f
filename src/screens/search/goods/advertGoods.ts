import { ApiClient } from '@/framework/api/ApiClient';
import type { RuleAdvertGoods } from '@/framework/api/records/advert';
import type { GoodsRow } from '@/framework/api/records/goods';
import type { GoodsIndexQuery } from '@/framework/api/records/goodsSearch';
import { getAppConfig } from '@/framework/config/appConfig';
import { EGoodsTag } from '@/framework/config/enums/goods';
import { getCommonAdvertByRulesId } from '@/utils/advert/getCommonAdvertByRulesId';
import { getShuffleList } from '@/utils/common/getShuffleList';
import { fetchFlagshipSample, withFeature } from '@/utils/search/goodsIndex';

/** Whether an advert's category matches the search: by its name in the keyword, or the reverse, or by its id. */
export const matchesQuery = (
  { keyword, sourse_cid }: GoodsIndexQuery,
  { is_show, itemcat_name, itemcat_id }: Pick<RuleAdvertGoods, 'is_show' | 'itemcat_name' | 'itemcat_id'>,
): boolean => {
  const isNamed = Boolean(
    keyword && itemcat_name && (keyword.includes(itemcat_name) || itemcat_name.includes(keyword)),
  );
  const isNumbered = Boolean(sourse_cid && itemcat_id && String(itemcat_id) === String(sourse_cid));
  return Boolean(Number(is_show)) && (isNamed || isNumbered);
};

/** Goods that the platform puts in front of a category. */
export const fetchRuleGoods = async (query: GoodsIndexQuery): Promise<GoodsRow[]> => {
  const { items = [] } = await getCommonAdvertByRulesId({
    rule_name: 'F10',
    rule_ids: ['11'],
    page_rule: 'sks',
    site_id: Number(query.siteId),
  });
  const adverts = items.flatMap((rule) => rule.items).filter((advert) => matchesQuery(query, advert));
  if (adverts.length === 0) return [];
  const gids = adverts.map(({ goods_id }) => goods_id);
  const { data } = await ApiClient.item.getEsItemList({ ...query, keyword: '', gids });
  return data.items.map((row) => {
    const advert = adverts.find(({ goods_id }) => goods_id === row.gid);
    return { ...row, item_pic_url: advert?.img[0] || row.item_pic_url };
  });
};

const fetchRecommended = async (query: GoodsIndexQuery, sid: number): Promise<GoodsRow | undefined> => {
  const { data } = await ApiClient.item.getEsItemList({
    ...query,
    feature: withFeature('recomme', query),
    shopIDs: [sid],
    pageSize: 1,
    isRandom: 1,
  });
  return data.items[0];
};

/** One goods of each of some flagship stalls. One stall, chosen at random, shows what it recommends, last of all. */
export const fetchFlagshipGoods = async (query: GoodsIndexQuery): Promise<GoodsRow[]> => {
  const items = await fetchFlagshipSample(query);
  const drawn = items[Math.floor(Math.random() * items.length)];
  if (!drawn) return [];
  const recommended = drawn.sid ? await fetchRecommended(query, drawn.sid) : undefined;
  const rows = [...items.filter((row) => row !== drawn), recommended ?? drawn];
  return query.preSelling ? rows.filter(({ tags }) => tags.includes(EGoodsTag.PRESELL)) : rows;
};

/** Goods that stalls pay to promote. The seed keeps their order the same on all pages. */
export const fetchTrainGoods = async (
  query: GoodsIndexQuery,
  randomSeed?: string,
): Promise<{ rows: GoodsRow[]; randomSeed?: string }> => {
  if (!query.keyword) return { rows: [], randomSeed };
  const { adpromoteSize: pageSize = 20 } = await getAppConfig();
  const { data } = await ApiClient.promote.getTrainAdsForSks({ ...query, pageSize, randomSeed });
  return { rows: getShuffleList([...data.items]), randomSeed: data.randomSeed };
};
