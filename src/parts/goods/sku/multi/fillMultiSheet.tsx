import type { SkuSheetOptions } from '../showSaleAttrMultiSheet';
import { askSkuSheetExtras, loadSku } from './loadSkuSheet';
import { SaleAttrSheetMulti } from './SaleAttrSheetMulti';

/** Milliseconds. What comes later pushes the rows apart, so it's worth a short wait; a bad network isn't. */
const PATIENCE = 500;

export { askSkuSheetExtras } from './loadSkuSheet';

/** Loads what the sheet needs, all at once. */
export const fillMultiSheet = async ({ itemInfo, type, sku: given }: SkuSheetOptions, onClose: () => void) => {
  const extras = askSkuSheetExtras(itemInfo);
  const patience = new Promise((resolve) => setTimeout(resolve, PATIENCE));
  const sku = given ?? (await loadSku(itemInfo));
  if (!sku.sku_attribute) throw new Error('宝贝信息缺失，不支持加入进货车');
  await Promise.race([Promise.all([extras.outofStock, extras.daifaSiteConfig]), patience]);
  return { data: sku, content: <SaleAttrSheetMulti {...{ type, itemInfo, sku, extras, onClose }} /> };
};
