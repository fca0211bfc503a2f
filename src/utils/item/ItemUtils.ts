/** The rules for goods cards, colour-size sheets and the goods detail. */
export type { ItemSku, ItemSkuLine, SupplyChainTier } from '@/framework/api/records/goods';
export { getBatchSizeDesc, getMinBatchSize, type MinBatchSize } from './batchSize';
export { checkIsSupportSearchImage, type ImageSearchSupport } from './checkIsSupportSearchImage';
export { getItemSku } from './getItemSku';
export { isPriceLoginEnabled, type PriceLoginLimit } from './isPriceLoginEnabled';
export { machiningSpecialShopItemNo } from './machiningSpecialShopItemNo';
export { pageHistory } from './pageHistory';
export {
  checkIsAllPostageFreeGoods,
  checkIsDiscountRelease,
  checkIsNonRefundable,
  checkIsNonRefundableShop,
  checkIsPostageFree,
  checkIsSpotDiscount,
} from './tags';
export { updatePostageDiscountInfo } from './updatePostageDiscountInfo';
