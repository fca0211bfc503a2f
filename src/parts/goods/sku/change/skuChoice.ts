import { toYuan } from '@/utils/money/fen';
import { priceRange, type PriceRange } from '@/utils/money/priceRange';
import type { SkuOption } from '../showSaleAttrSheet';
import { skuPrice } from '../skuPrice';

/** A colour and a size, either of which may not be chosen yet. */
export interface SkuChoice {
  selectedColor?: string;
  selectedSize?: string;
}

/** The distinct colours and sizes, in the order in which they first appear. */
export const processSkus = (skus: readonly SkuOption[]): { colors: string[]; sizes: string[] } => ({
  colors: [...new Set(skus.map(({ color }) => color))],
  sizes: [...new Set(skus.map(({ size }) => size))],
});

/** The lines that match the choice; none before anything is chosen. */
export const matchingSkus = (skus: readonly SkuOption[], { selectedColor, selectedSize }: SkuChoice): SkuOption[] =>
  selectedColor === undefined && selectedSize === undefined
    ? []
    : skus.filter(({ color, size }) => (selectedColor ?? color) === color && (selectedSize ?? size) === size);

export const getSelectedSku = (skus: readonly SkuOption[], choice: SkuChoice): SkuOption | undefined =>
  skus.find(({ color, size }) => color === choice.selectedColor && size === choice.selectedSize);

/** Whether a line has the option together with the choice in the other group. */
export const isBtnActive = (skus: readonly SkuOption[], option: SkuChoice, choice: SkuChoice): boolean =>
  matchingSkus(skus, { ...choice, ...option }).length > 0 || isOutOfReach(skus, option, choice);

/** Keeps a colour selectable that has no size in common with the chosen one: otherwise it could never be chosen. */
const isOutOfReach = (skus: readonly SkuOption[], option: SkuChoice, { selectedColor }: SkuChoice): boolean => {
  if (option.selectedColor === undefined) return false;
  const sizesOf = (colour?: string): string[] => processSkus(matchingSkus(skus, { selectedColor: colour })).sizes;
  const own = sizesOf(option.selectedColor);
  return !sizesOf(selectedColor).some((size) => own.includes(size));
};

/** For a line with price tiers, the price for the count; otherwise the range from the lowest to the highest. */
export const getPrice = (matching: readonly SkuOption[], count: number): PriceRange | undefined => {
  const [first] = matching;
  if (!first?.supplyChain?.length) return priceRange(matching.map(({ price2 }) => price2));
  const price = toYuan(skuPrice(first, count));
  return { lowest: price, highest: price };
};
