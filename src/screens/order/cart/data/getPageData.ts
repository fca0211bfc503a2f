import type { CartShop } from '@/framework/api/records/cart';

/** The groups that the first pages cover, counted by lines; the last one may be cut. */
export const getPageData = (
  shops: readonly CartShop[],
  page: number,
  size = 30,
): { shops: CartShop[]; allLoad: boolean } => {
  let budget = page * size;
  const shown: CartShop[] = [];
  for (const shop of shops) {
    const { length } = shop.cartInfos;
    if (budget > 0 && length > 0)
      shown.push(length <= budget ? shop : { ...shop, cartInfos: shop.cartInfos.slice(0, budget) });
    budget -= length;
  }
  return { shops: shown, allLoad: budget >= 0 };
};
