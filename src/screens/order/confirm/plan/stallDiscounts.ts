import { ApiClient } from '../../../../framework/api/ApiClient';
import type { ConfirmGoods, StallDiscounts } from '../../../../framework/api/records/cart';
import type { Fen } from '../../../../framework/api/records/money';
import { toFen } from '../../../../utils/money/fen';

export const fetchDiscounts = async (lines: readonly ConfirmGoods[]): Promise<StallDiscounts> => {
  const stalls = [...new Set(lines.map(({ shopID }) => String(shopID)))];
  const { data } = await ApiClient.order.getOrderDiscount({ sidStr: stalls.join(',') });
  return data ?? {};
};

/** What the stalls themselves take off the lines: so much from each piece. */
export const discountOf = (lines: readonly ConfirmGoods[], discounts: StallDiscounts): Fen =>
  lines.reduce((sum, { shopID, count }) => sum + toFen(discounts[String(shopID)]) * count, 0);
