/*
 * Loads what can lower the price of an order, for one goods: the shop's discount, the free-fee
 * flag and the postage campaign. The three run side by side, and both requests made here turn a
 * failure into 0 or false, so a missing offer doesn't hide the others.
 */
import { ApiClient } from '../../../../framework/api/ApiClient';
import { getIsFreeFee } from '../../../../utils/cart/getIsFreeFee';
import { toastFailure } from '../../../../utils/common/toastFailure';
import type { LoadedGoods } from '../../../../utils/item/LoadedGoods';
import type { GoodsPage } from '../GoodsPage';

const fetchShopDiscount = async (sid: number, isCurrent: () => boolean): Promise<number> => {
  try {
    const { data } = await ApiClient.order.getOrderDiscount({ sidStr: String(sid) });
    // The answer is keyed by the stall's id. A missing entry gives NaN and so 0, while "5.5" gives
    // 5.5.
    return Number(data?.[sid]) || 0;
  } catch (error) {
    // Asked only once the request has failed, so a page that is no longer current shows no toast.
    if (isCurrent()) toastFailure(error, '获取店铺优惠失败');
    return 0;
  }
};

const isPostageDiscountShop = async (zdid: number, sid: number): Promise<boolean> => {
  try {
    const { data } = await ApiClient.temporary.isPostageDiscountShop({ zdid, sids: [sid] });
    return Boolean(data?.sids?.length);
  } catch (error) {
    console.log('运费立减活动读取失败', error);
    return false;
  }
};

/** What makes an order of the goods cheaper. */
export const fetchOffers = async (
  { sid, zdid }: Pick<LoadedGoods, 'sid' | 'zdid'>,
  isCurrent: () => boolean,
): Promise<Pick<GoodsPage, 'discount' | 'isFreeFee' | 'isPostageDiscount'>> => {
  const [discount, isFreeFee, isPostageDiscount] = await Promise.all([
    fetchShopDiscount(sid, isCurrent),
    getIsFreeFee(zdid),
    isPostageDiscountShop(zdid, sid),
  ]);
  return { discount, isFreeFee, isPostageDiscount };
};
