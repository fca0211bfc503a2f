import { checkShopIsSupportTag } from '@/components/shop/checkShopIsSupportTag';
import type { ItemSku } from '@/framework/api/records/goods';
import { EShopService } from '@/framework/config/enums/goods';
import { isDropshipKnown, isDropshipReady } from '@/utils/item/dropship';
import type { LoadedGoods } from '@/utils/item/LoadedGoods';

/** Why the goods can't be bought now, in the words of the bar. */
export const findSaleObstacle = (
  { shopInfo }: Partial<LoadedGoods>,
  sku: ItemSku | undefined,
  isInvailed: boolean,
): string | undefined => {
  if (isInvailed) return '已下架';
  if (checkShopIsSupportTag({ serviceNum: shopInfo?.service_num }, EShopService.PAUSE_BUSINESS)) return '档口休业中';
  return sku?.items?.length && sku.total_num === 0 ? '全部规格暂时缺货' : undefined;
};

/** True until it is known that no team ships for the stall. */
export const canAddToCart = (goods: Partial<LoadedGoods>): boolean => !isDropshipKnown(goods) || isDropshipReady(goods);
