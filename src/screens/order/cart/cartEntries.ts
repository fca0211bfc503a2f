import type { CartInfo, CartShop } from '@/framework/api/records/cart';
import { InvalidType } from '@/framework/config/enums/propTypes';

/** A row of the cart list. */
export type CartEntry =
  | { kind: 'shop'; key: string; shop: CartShop }
  | { kind: 'line'; key: string; line: CartInfo; hasDaifa: boolean; isInvalid: boolean }
  | { kind: 'block'; key: string; type: InvalidType; lines: CartInfo[] };

const blocks = [InvalidType.preSale, InvalidType.outOfStock, InvalidType.offShelf, InvalidType.outOfService];

const entryOf =
  (isInvalid: boolean) =>
  (line: CartInfo): CartEntry => ({
    kind: 'line',
    key: `line ${line.id}`,
    line,
    hasDaifa: line.type !== InvalidType.outOfService,
    isInvalid,
  });

/** The stalls with their lines, then the invalid lines by their reasons. */
export const cartEntries = (shops: readonly CartShop[], invalidList: readonly CartInfo[]): CartEntry[] => [
  ...shops.flatMap((shop): CartEntry[] => [
    { kind: 'shop', key: `shop ${shop.shopID}`, shop },
    ...shop.cartInfos.map(entryOf(false)),
  ]),
  ...blocks.flatMap((type): CartEntry[] => {
    const lines = invalidList.filter((line) => line.type === type);
    return lines.length === 0
      ? []
      : [{ kind: 'block', key: `block ${type}`, type, lines }, ...lines.map(entryOf(true))];
  }),
];
