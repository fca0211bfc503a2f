import { Navigator } from '../../../framework/navigation/Navigator';
import { ROUTES } from '../../../framework/navigation/routeNames';
import type { CategoryChoice } from './fetchStallCategories';

interface StallParams {
  id: number | string;
  channel?: number | string;
}

/** The goods of one of the stall's categories. The search from there keeps to it. */
export const openCategory = (stall: StallParams, { isVoskCategory, cid, name }: CategoryChoice): void => {
  const category = { ...stall, isVoskCategory, cid };
  Navigator.to(ROUTES.ROUTES_SEARCH_RESULT_SHOP, {
    ...category,
    onHeaderInputFocus: () => Navigator.to(ROUTES.ROUTES_SHOP_GOODS_SEARCH, { ...category, keyword: name }),
  });
};
