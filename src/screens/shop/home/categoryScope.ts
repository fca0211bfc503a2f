import type { StallGoodsInput } from '@/parts/shop/goods/ShopGoodsListMapper';
import type { CategoryChoice } from './fetchStallCategories';

/** The part of a query that keeps to one of a stall's categories, if there is one. */
export const categoryScope = ({
  cid,
  isVoskCategory,
}: Partial<Pick<CategoryChoice, 'cid' | 'isVoskCategory'>>): Pick<StallGoodsInput, 'scid' | 'cate_id'> =>
  isVoskCategory ? { scid: cid } : { cate_id: cid };
