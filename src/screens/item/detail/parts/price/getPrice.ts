import type { ItemSku } from '@/framework/api/records/goods';
import { priceRange, type PriceRange } from '@/utils/money/priceRange';

interface PriceSources {
  sku?: ItemSku | null;
  /** Yuan. */
  item_price_pifa?: number | string | null;
}

/** From the cheapest colour and size to the dearest. One without a price doesn't count. */
export const getPrice = ({ sku, item_price_pifa }: PriceSources): PriceRange | undefined => {
  const prices = (sku?.items ?? []).map(({ price2 }) => price2).filter((price) => price != null);
  return priceRange(prices.length > 0 ? prices : [item_price_pifa || 0]);
};
