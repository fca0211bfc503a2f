import { ApiClient } from '@/framework/api/ApiClient';
import { fetchIsFreeFee } from '@/utils/cart/getIsFreeFee';
import { orFallback } from '@/utils/common/orFallback';
import { toastFailure } from '@/utils/common/toastFailure';
import type { LoadedGoods } from '@/utils/item/LoadedGoods';
import type { GoodsPage } from '../GoodsPage';

const fetchShopDiscount = async (sid: number, shouldReportFailure: () => boolean): Promise<number | undefined> => {
  try {
    const { data } = await ApiClient.order.getOrderDiscount({ sidStr: String(sid) });
    return Number(data?.[sid]) || 0;
  } catch (error) {
    if (shouldReportFailure()) toastFailure(error, '获取店铺优惠失败');
    return undefined;
  }
};

const isPostageDiscountShop = async (zdid: number, sid: number): Promise<boolean> =>
  (await ApiClient.temporary.isPostageDiscountShop({ zdid, sids: [sid] })).data.sids.length > 0;

/** The discounts on the goods. Those that fail to load are absent. */
export const fetchDiscounts = async (
  { sid, zdid }: Pick<LoadedGoods, 'sid' | 'zdid'>,
  shouldReportFailure: () => boolean,
): Promise<Partial<GoodsPage>> => {
  const [discount, isFreeFee, isPostageDiscount] = await Promise.all([
    fetchShopDiscount(sid, shouldReportFailure),
    orFallback(fetchIsFreeFee(zdid), undefined),
    orFallback(isPostageDiscountShop(zdid, sid), undefined),
  ]);
  return { discount, isFreeFee, isPostageDiscount };
};
