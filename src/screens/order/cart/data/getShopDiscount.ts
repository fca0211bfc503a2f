import { ApiClient } from '../../../../framework/api/ApiClient';
import type { StallDiscounts } from '../../../../framework/api/records/cart';

/** What each stall takes off a piece; nothing where the request fails. */
export const getShopDiscount = async (sids: readonly number[] = []): Promise<StallDiscounts> => {
  if (sids.length === 0) return {};
  try {
    const { data } = await ApiClient.order.getOrderDiscount({ sidStr: sids.join(',') });
    return data ?? {};
  } catch (error) {
    console.log('档口优惠读取失败', error);
    return {};
  }
};
