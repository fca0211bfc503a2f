import { TopView } from '../../../components/overlay/TopView';
import type { ItemSku } from '../../../framework/api/records/goods';
import { openSkuSheet } from './openSkuSheet';
import type { SkuGoods } from './SkuGoods';

export const SKU_SHEET_KEY = 'sale_attr_muti_sheet';

export interface SkuSheetOptions {
  itemInfo: SkuGoods;
  /** Colours and sizes, where the caller has them; else the sheet loads them. */
  sku?: ItemSku;
  /** "live": opened from a live room, which goes on in its small window when the goods page opens. */
  type?: 'live';
  onClose?: () => void;
}

/**
 * Opens the sheet in which colours, sizes and counts are chosen for the cart or an order:
 * `void showSaleAttrMultiSheet({ itemInfo: goods, sku: goods.sku })`. It never fails: it says itself what went wrong,
 * and signs people in by itself. Answers the colours and sizes it shows, or nothing where it can't show any.
 */
export const showSaleAttrMultiSheet = (options: SkuSheetOptions): Promise<ItemSku | undefined> => {
  const { itemInfo, onClose } = options;
  itemInfo.zdid ||= itemInfo.site_id;
  return openSkuSheet({ modalKey: SKU_SHEET_KEY, onClose, failure: '获取宝贝sku失败' }, async (close) => {
    const { fillMultiSheet } = await import('./multi/fillMultiSheet');
    return fillMultiSheet(options, close);
  });
};

/** Takes the sheet away at once. */
export const closeSaleAttrMultiSheet = (): void => TopView.remove(SKU_SHEET_KEY);
