import type { ItemSku } from '../../../../../framework/api/records/goods';
import { formatPrice } from '../../../../../utils/common/formatPrice';
import { toFen, toYuan } from '../../../../../utils/money/fen';

interface PriceSources {
  sku?: ItemSku | null;
  /** Of the goods record, yuan. */
  item_price_pifa?: number | string | null;
  /** Of the card that was tapped, yuan. */
  itemPrice?: number | string | null;
}

/** "218.00", or "218.00~228.00" where colours and sizes differ in price. A colour without a price doesn't count. */
export const getPrice = ({ sku, item_price_pifa, itemPrice }: PriceSources): string => {
  const prices = (sku?.items ?? []).flatMap(({ price2 }) => (price2 == null ? [] : [toFen(price2)]));
  if (prices.length === 0) return formatPrice(item_price_pifa || itemPrice || 0);
  const [low, high] = [Math.min(...prices), Math.max(...prices)].map((fen) => formatPrice(toYuan(fen)));
  return low === high ? low! : `${low}~${high}`;
};
