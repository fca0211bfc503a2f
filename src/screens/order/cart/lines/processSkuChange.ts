import type { CartInfo } from '@/framework/api/records/cart';

/** What a line is changed to. */
export type SkuChange = Pick<CartInfo, 'color' | 'size' | 'count'>;

export const isSameSku = (one: Pick<CartInfo, 'color' | 'size'>, other: Pick<CartInfo, 'color' | 'size'>): boolean =>
  one.color === other.color && one.size === other.size;

/** The line in its new colour, size and count, with the price and the picture that belong to them. */
export const withSkuChange = (line: CartInfo, { color, size, count }: SkuChange): CartInfo => {
  if (isSameSku(line, { color, size })) return { ...line, count };
  const sku = line.skus?.find((candidate) => isSameSku(candidate, { color, size }));
  return {
    ...line,
    color,
    size,
    count,
    skuPrice: sku?.discountPrice ?? line.skuPrice,
    img: sku?.image || line.img,
  };
};

export const isDuplicateOf = (line: CartInfo, change: SkuChange) => (other: CartInfo) =>
  other.id !== line.id && other.goodsID === line.goodsID && isSameSku(other, change);

/** Applies a change. A line that becomes equal to another one is merged with it. */
export const processSkuChange = (lines: readonly CartInfo[], line: CartInfo, change: SkuChange): CartInfo[] => {
  const duplicate = lines.find(isDuplicateOf(line, change));
  if (!duplicate) return lines.map((own) => (own.id === line.id ? withSkuChange(own, change) : own));
  return lines
    .filter(({ id }) => id !== line.id)
    .map((own) => (own === duplicate ? { ...own, count: own.count + change.count } : own));
};
