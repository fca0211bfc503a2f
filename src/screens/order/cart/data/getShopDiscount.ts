import { ApiClient } from '../../../../framework/api/ApiClient';
import type { StallDiscounts } from '../../../../framework/api/records/cart';

/** What each stall takes off a piece; nothing where the request fails. */
export const getShopDiscount = async (shopIDs: readonly number[] = []): Promise<StallDiscounts> => {
  if (shopIDs.length === 0) return {};
  try {
    const { data } = await ApiClient.order.getOrderDiscount({ sidStr: shopIDs.join(',') });
    return data ?? {};
  } catch (error) {
    console.log('档口优惠读取失败', error);
    return {};
  }
};
