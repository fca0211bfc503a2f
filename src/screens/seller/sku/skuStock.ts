import { ApiClient } from '@/framework/api/ApiClient';
import { changes } from '@/framework/events/changes';
import { sendIdempotent } from '@/utils/pending/sendIdempotent';
import { toldRows } from '@/utils/pending/toldRows';
import type { GoodsSkuRecord } from '../routes';

export interface StockSkuRecord extends GoodsSkuRecord {
  outOfStock: boolean;
}

/** Identifies a colour and size in the out-of-stock calls. */
type OutOfStockSkuKey = string;

const skuKey = (gid: number, { color, size }: GoodsSkuRecord): OutOfStockSkuKey => [gid, color, size].join('#');

export const loadSkus = async (gidUnique: string): Promise<GoodsSkuRecord[]> =>
  (await ApiClient.item.getItemSkuV2({ gidUnique })).data.items[0]?.sku ?? [];

const fetchOutOfStock = async (skus: OutOfStockSkuKey[]): Promise<{ sku: OutOfStockSkuKey }[]> =>
  skus.length > 0 ? (await ApiClient.warehouse.getOutofstockList({ skus })).data.items : [];

/** `lacksSome`: something was out of stock before, so the list of that can't just be left out. */
export const loadStock = async (gid: number, gidUnique: string, lacksSome = false): Promise<StockSkuRecord[]> => {
  const skus = await loadSkus(gidUnique);
  const rows = await fetchOutOfStock(skus.map((sku) => skuKey(gid, sku)));
  const missing = new Set((lacksSome ? toldRows(rows) : rows).map(({ sku }) => sku));
  return skus.map((sku) => ({ ...sku, outOfStock: missing.has(skuKey(gid, sku)) }));
};

/** The keys to add and to delete so that the server matches the form. */
export const filterData = (gid: number, skus: readonly StockSkuRecord[], copySkus: readonly StockSkuRecord[]) => {
  const changed = skus.filter(({ outOfStock }, index) => outOfStock !== copySkus[index]?.outOfStock);
  const keysOf = (isOut: boolean): OutOfStockSkuKey[] =>
    changed.filter(({ outOfStock }) => outOfStock === isOut).map((sku) => skuKey(gid, sku));
  return { added: keysOf(true), deleted: keysOf(false) };
};

/** Marks skus as out of stock or back in stock. After a lost answer it checks whether the change was made. */
export const setOutOfStock = async (gid: number, skus: OutOfStockSkuKey[], isOut: boolean): Promise<void> => {
  if (skus.length === 0) return;
  const { addOutofstockBatch, deleteOutofstockBatch } = ApiClient.warehouse;
  await sendIdempotent<object>(
    () => (isOut ? addOutofstockBatch : deleteOutofstockBatch)({ goodsID: gid, skus }),
    async () => {
      const missing = new Set(toldRows(await fetchOutOfStock(skus)).map(({ sku }) => sku));
      return skus.every((sku) => missing.has(sku) === isOut) ? missing : undefined;
    },
  );
  changes.emit('goods', [gid]);
};
