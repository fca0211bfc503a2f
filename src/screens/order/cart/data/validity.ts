import type { CartInfo, CartShop } from '@/framework/api/records/cart';
import { EGoodsTag } from '@/framework/config/enums/goods';
import { InvalidType } from '@/framework/config/enums/propTypes';

const isPreSale = ({ tags }: Pick<CartInfo, 'tags'>): boolean => (tags ?? '').split(',').includes(EGoodsTag.PRESELL);

const hasDropship = ({ isExists, isOutOfService }: Pick<CartShop, 'isExists' | 'isOutOfService'>): boolean =>
  isExists && !isOutOfService;

export const isInvalidGood = ({ status }: Pick<CartInfo, 'status'>): boolean => status === 0;

/** Whether the goods are on sale now, whatever the stall offers or has in stock. */
export const canBuy = (line: Pick<CartInfo, 'status' | 'tags'>): boolean => !isInvalidGood(line) && !isPreSale(line);

/** The first reason why a line can't be ordered as it is; none for a valid one. */
const invalidReasonOf = (shop: CartShop, line: CartInfo): InvalidType | undefined => {
  if (!line.status) return InvalidType.offShelf;
  if (!hasDropship(shop)) return InvalidType.outOfService;
  if (line.isOutOfStock) return InvalidType.outOfStock;
  return isPreSale(line) ? InvalidType.preSale : undefined;
};

/** Splits the stalls' lines. A stall can be in both lists, with different lines. */
export const splitValidAndInvalid = (
  shops: readonly CartShop[],
): { validShops: CartShop[]; invalidShops: CartShop[] } => {
  const split = { validShops: [] as CartShop[], invalidShops: [] as CartShop[] };
  for (const shop of shops) {
    if (!hasDropship(shop)) {
      split.invalidShops.push(shop);
      continue;
    }
    const { serviceNum, shopName } = shop;
    const lines = shop.cartInfos.map((line) => ({ ...line, serviceNum, shopName }));
    const valid = lines.filter((line) => !invalidReasonOf(shop, line));
    const invalid = lines.filter((line) => invalidReasonOf(shop, line));
    if (valid.length > 0) split.validShops.push({ ...shop, cartInfos: valid });
    if (invalid.length > 0) split.invalidShops.push({ ...shop, cartInfos: invalid });
  }
  return split;
};

/** The lines of invalid groups in one list, each with its reason. */
export const processInvalidCartInfos = (invalidShops: readonly CartShop[] = []): CartInfo[] =>
  invalidShops.flatMap((shop) => shop.cartInfos.map((line) => ({ ...line, type: invalidReasonOf(shop, line) })));
