import { ApiClient } from '@/framework/api/ApiClient';
import type { ShopCategoryRank } from '@/framework/api/records/shopRank';
import { stringToArray } from '../common/stringToArray';
import type { ShopDetail } from './ShopDetail';

export interface ShopRankingCategory {
  cateName?: string;
  /** The stall's place in that category's ranking. */
  cateRankNum?: number;
}

/** The ranking contains the category's id somewhere in a text: compares whole numbers, not parts of them. */
const names = (condition: string, id: string): boolean => condition.split(/\D+/).includes(id);

/** The main category in which a stall ranks best; without any rank, its first one. */
export const toRankingCategory = (
  cateNames: string[],
  cateIds: string[],
  { rank, task }: ShopCategoryRank = {},
): ShopRankingCategory => {
  if (!rank || !task) return cateNames[0] ? { cateName: cateNames[0] } : {};
  const place = cateIds.findIndex((id) => names(task.condition ?? '', id));
  return { cateName: cateNames[place] ?? task.title, cateRankNum: rank.sort };
};

export const getShopTopRankingCategory = async ({
  shop_id,
  main_cate_name,
  main_cate_id,
}: Pick<ShopDetail, 'shop_id' | 'main_cate_name' | 'main_cate_id'>): Promise<ShopRankingCategory> => {
  if (!shop_id || !main_cate_id) return {};
  const cateNames = stringToArray(main_cate_name);
  const cateIds = stringToArray(main_cate_id);
  try {
    const { data } = await ApiClient.shoprank.getShopBestMainCateRank({ shop_id, cate_ids: cateIds.map(Number) });
    return toRankingCategory(cateNames, cateIds, data);
  } catch (error) {
    console.log('店铺排名读取失败', error);
    return toRankingCategory(cateNames, cateIds);
  }
};
