import { ApiClient } from '../../../../framework/api/ApiClient';
import { getIsFreeFee } from '../../../../utils/cart/getIsFreeFee';
import { toastFailure } from '../../../../utils/common/toastFailure';
import type { LoadedGoods } from '../../../../utils/item/LoadedGoods';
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

const isPostageDiscountShop = async (zdid: number, sid: number): Promise<boolean | undefined> => {
  try {
    const { data } = await ApiClient.temporary.isPostageDiscountShop({ zdid, sids: [sid] });
    return Boolean(data?.sids?.length);
  } catch (error) {
    console.log('运费立减活动读取失败', error);
    return undefined;
  }
};

/** The discounts on the goods. Those that fail to load are left out, so that the page keeps their last value. */
export const fetchDiscounts = async (
  { sid, zdid }: Pick<LoadedGoods, 'sid' | 'zdid'>,
  shouldReportFailure: () => boolean,
): Promise<Partial<GoodsPage>> => {
  const [discount, isFreeFee, isPostageDiscount] = await Promise.all([
    fetchShopDiscount(sid, shouldReportFailure),
    getIsFreeFee(zdid),
    isPostageDiscountShop(zdid, sid),
  ]);
  return {
    isFreeFee,
    ...(discount !== undefined && { discount }),
    ...(isPostageDiscount !== undefined && { isPostageDiscount }),
  };
};
