import type { Yuan } from '@/framework/api/records/money';
import { formatPrice } from '@/utils/common/formatPrice';
import { readAmount } from '@/utils/money/readAmount';

const MANY = 10_000;

/** A balance in a narrow place: "99.50", from ten thousand yuan on "1W+". */
export const formatePrice = (balance?: Yuan | string): string => {
  const yuan = readAmount(balance);
  return yuan >= MANY ? `${Math.trunc(yuan / MANY)}W+` : formatPrice(balance);
};
