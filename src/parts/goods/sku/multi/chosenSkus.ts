import type { ItemSku, ItemSkuLine } from '@/framework/api/records/goods';
import { toYuan } from '@/utils/money/fen';
import type { SkuGoods } from '../SkuGoods';
import { skuPrice } from '../skuPrice';

/** A colour and size with its chosen count. */
export interface ChosenSku extends Omit<ItemSkuLine, 'sku_id'> {
  sku_id: number | string;
  count: number;
}

/** The lines of each colour, the colours in the order in which they first appear. */
export type ChosenSkus = ReadonlyMap<string, readonly ChosenSku[]>;

const ENOUGH = 999;

/** Goods without any colours and sizes can still be bought: as a single line with the data of the goods. */
const madeUpLine = (goods: SkuGoods, { total_num, sku_attribute }: ItemSku): Omit<ChosenSku, 'count'> => ({
  sku_id: '图片色均码',
  num: total_num || ENOUGH,
  price: Number(goods.item_price) || 0,
  price2: Number(goods.item_price_pifa) || 0,
  img_url: goods.item_pic_url ?? '',
  color: sku_attribute.colors || '图片色',
  size: sku_attribute.sizes || '均码',
  supplyChain: [],
});

export const processSku = (goods: SkuGoods, sku: ItemSku): ChosenSkus => {
  const lines = sku.items?.length ? sku.items : [madeUpLine(goods, sku)];
  const byColour = new Map<string, ChosenSku[]>();
  for (const line of lines) byColour.set(line.color, [...(byColour.get(line.color) ?? []), { ...line, count: 0 }]);
  return byColour;
};

/** A copy of the lines in which one has another count. */
export const changeCount = (skus: ChosenSkus, { color, sku_id }: ChosenSku, count: number): ChosenSkus =>
  new Map(skus).set(
    color,
    (skus.get(color) ?? []).map((line) => (line.sku_id === sku_id ? { ...line, count } : line)),
  );

export const getGoodCountByColor = (skus: ChosenSkus, color: string): number =>
  (skus.get(color) ?? []).reduce((sum, { count }) => sum + count, 0);

export const chosenLines = (skus: ChosenSkus): ChosenSku[] =>
  [...skus.values()].flat().filter(({ count }) => count > 0);

/** The price of each line depends on its own count. */
export const getTotalData = (skus: ChosenSkus): { count: number; yuan: number } => {
  const lines = chosenLines(skus);
  return {
    count: lines.reduce((sum, { count }) => sum + count, 0),
    yuan: toYuan(lines.reduce((sum, line) => sum + skuPrice(line, line.count) * line.count, 0)),
  };
};
