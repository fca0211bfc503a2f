import type { Yuan } from '@/framework/api/records/money';
import { formatPrice } from '@/utils/common/formatPrice';

/** Yuan with two decimals. A missing price is never shown as 0. */
export const priceText = (price: Yuan | string | null | undefined): string => {
  const isAmount = price !== null && price !== '' && Number.isFinite(Number(price));
  return isAmount ? formatPrice(price) : '-- --';
};
