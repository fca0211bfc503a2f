import type { SkuSheetOptions } from '../showSaleAttrMultiSheet';
import { fetchSkuSheetExtras, loadSku } from './loadSkuSheet';
import { SaleAttrSheetMulti } from './SaleAttrSheetMulti';

/**
 * Milliseconds. Data that arrives later moves the rows, so it's worth a short wait, but not a long one on a bad
 * network.
 */
const MAX_WAIT = 500;

export { fetchSkuSheetExtras } from './loadSkuSheet';

/** Loads all data for the sheet in parallel. */
export const fillMultiSheet = async ({ itemInfo, type, sku: given }: SkuSheetOptions, onClose: () => void) => {
  const extras = fetchSkuSheetExtras(itemInfo);
  const timeout = new Promise((resolve) => setTimeout(resolve, MAX_WAIT));
  const sku = given ?? (await loadSku(itemInfo));
  if (!sku.sku_attribute) throw new Error('宝贝信息缺失，不支持加入进货车');
  await Promise.race([Promise.all([extras.outofStock, extras.daifaSiteConfig]), timeout]);
  return { data: sku, content: <SaleAttrSheetMulti {...{ type, itemInfo, sku, extras, onClose }} /> };
};
