import { ApiClient } from '@/framework/api/ApiClient';
import { machiningParams, machiningRes, type StallGoodsInput } from './ShopGoodsListMapper';
import type { Suggestion } from '@/utils/search/getSearchSuggest';

const ON_SALE = [1];

/** Titles of a stall's goods, or of those in one category, that contain the typed text. */
export const suggestGoods = async (
  scope: Pick<StallGoodsInput, 'id' | 'cate_id' | 'scid'>,
  keyword: string,
): Promise<readonly Suggestion[]> => {
  try {
    const { data } = await ApiClient.market.getShopGoodsList({
      ...machiningParams({ ...scope, keyword }),
      itemStatus: ON_SALE,
    });
    const titles = machiningRes(data).items.map(({ item_title }) => item_title);
    return [...new Set(titles.filter(Boolean))].map((title) => ({ keyword: title }));
  } catch (error) {
    console.log('档口搜索建议未读取', error);
    return [];
  }
};
