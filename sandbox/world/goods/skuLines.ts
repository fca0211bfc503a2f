import type { SkuLine, SupplyChainTier } from '@/framework/api/records/goods';
import type { Throws } from '../dice';
import type { Goods } from './goods';
import { goodsPicture } from './goodsPictures';
import { SUPPLY_CHAIN } from '../stalls/services';
import { areaOf, type World } from '../World';

const MOST = 9999;
/** What each further tier takes off the wholesale price. */
const TIER_DISCOUNT = 0.08;

const tierPrice = (pifaPrice: number, tier: number): number =>
  Math.round(pifaPrice * (1 - tier * TIER_DISCOUNT) * 10) / 10;

/** Bought in larger numbers, a piece costs less. */
const tiersFrom = (pifaPrice: number, starts: readonly number[]): SupplyChainTier[] =>
  starts.map((batchSizeFrom, index) => ({
    batchSizeFrom,
    batchSizeTo: (starts[index + 1] ?? MOST + 1) - 1,
    supplyChainPrice: tierPrice(pifaPrice, index),
  }));

/** All colours and sizes of a goods change their price at the same counts. */
const tierStarts = (throws: Throws): number[] => [
  throws.pick([1, 2, 5]),
  throws.pick([10, 20]),
  throws.pick([50, 100]),
];

/** A goods' colours and sizes. Orders and cancellations change their stock in `num`. */
export const skuLines = areaOf((world: World, goods: Goods): SkuLine[] => {
  const throws = world.dice.row('sku', goods.gid);
  const { colours, sizes, stall, pricePifa, price } = goods;
  const isDearerWhenLarge = sizes.length > 1 && throws.chance() < 0.15;
  const starts = stall.services.includes(SUPPLY_CHAIN) ? tierStarts(world.dice.row('tiers', goods.gid)) : [];
  const soldOut = throws.chance() < 0.1 ? throws.between(0, colours.length * sizes.length - 1) : -1;
  return colours.flatMap((color, row) =>
    sizes.map((size, column): SkuLine => {
      const place = row * sizes.length + column;
      const pifaPrice = pricePifa + (isDearerWhenLarge && column === sizes.length - 1 ? 5 : 0);
      return {
        skuid: goods.gid * 100 + place + 1,
        color,
        size,
        num: place === soldOut ? 0 : throws.between(3, 600),
        originalPrice: price,
        pifaPrice,
        pic: goodsPicture(goods, color),
        supplyChain: tiersFrom(pifaPrice, starts),
      };
    }),
  );
});

export const findSku = (world: World, goods: Goods, color: string, size: string): SkuLine | undefined =>
  skuLines(world, goods).find((line) => line.color === color && line.size === size);

/** The tiers follow the wholesale price. */
export const setLinePrice = (line: SkuLine, pifaPrice: number): void => {
  line.pifaPrice = pifaPrice;
  line.supplyChain = line.supplyChain.map((tier, index) => ({
    ...tier,
    supplyChainPrice: tierPrice(pifaPrice, index),
  }));
};

const stopped = areaOf((_world: World, _goods: Goods): SkuLine[] => []);

/** Removes a colour and size from the goods. */
export const stopSelling = (world: World, goods: Goods, line: SkuLine): void => {
  const lines = skuLines(world, goods);
  if (lines.includes(line)) stopped(world, goods).push(...lines.splice(lines.indexOf(line), 1));
};

/** Restores all removed colours and sizes. */
export const sellAll = (world: World, goods: Goods): void => {
  const lines = skuLines(world, goods);
  lines.push(...stopped(world, goods).splice(0));
  lines.sort((one, other) => one.skuid - other.skuid);
};
