import type { ConfirmGoods } from '@/framework/api/records/cart';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { checkIsNonRefundable } from '@/utils/item/tags';
import { checkIsShowReturnRate } from '@/utils/shop/checkIsShowReturnRate';
import { getNoReturnLabel } from '@/utils/shop/getNoReturnLabel';

/** How much each stall takes back, in percent, by stall id. */
export type ReturnRates = ReadonlyMap<number, number>;

/** Only the cart knows. It is large: read it once for a screen. */
export const readReturnRates = (): ReturnRates =>
  new Map(Store.get(STATEKEYS.ORDER_LIST)?.map(({ shopID, returnableRate }) => [shopID, returnableRate]));

const rateText = (rates: readonly number[]): string => {
  const [lowest, highest] = [Math.min(...rates), Math.max(...rates)];
  return `接受${lowest === highest ? lowest : `${lowest}~${highest}`}%退货率`;
};

/** The return rate of the stalls of a site's lines; empty where none is known. */
export const returnRateOf = (lines: readonly ConfirmGoods[], returnRates: ReturnRates): string => {
  const rates = [...new Set(lines.filter((line) => !getNoReturnLabel(line)).map(({ shopID }) => shopID))]
    .map((sid) => returnRates.get(sid) ?? 0)
    .filter((rate) => checkIsShowReturnRate(rate, lines[0]?.siteID ?? 0));
  return rates.length > 0 ? rateText(rates) : '';
};

/** What a line's stall says about returns. */
export const returnTermOf = (line: ConfirmGoods, returnRates: ReturnRates): string =>
  getNoReturnLabel(line) || returnRateOf([line], returnRates);

export const countNonRefundable = (lines: readonly ConfirmGoods[]): number =>
  lines.filter(checkIsNonRefundable).reduce((sum, { count }) => sum + (count || 1), 0);
