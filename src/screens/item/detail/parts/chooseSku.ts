import { showSaleAttrMultiSheet } from '../../../../parts/goods/sku/showSaleAttrMultiSheet';
import type { GoodsPreview } from '../../../../parts/goods/sku/SkuSheetSkeleton';
import type { LoadedGoods } from '../../../../utils/item/LoadedGoods';
import { withLogin } from '../../../../utils/user/openWithLogin';
import { waitForGoods } from './waitForGoods';

/** Whether everything that the sheet needs is loaded. */
const isComplete = (goods?: LoadedGoods): boolean => Boolean(goods?.sku) && goods?.is_pre_sale !== undefined;

/** Rejects if `loading` ends without goods. */
const loadGoods = async (storeKey: string, loading?: Promise<void>): Promise<LoadedGoods> => {
  const goods = await waitForGoods(storeKey, isComplete, loading);
  if (!goods) throw new Error('获取宝贝数据失败');
  return goods;
};

/** Colours, sizes and counts, for signed-in users. On a bad network they press before the page has loaded its goods. */
export const chooseSku = withLogin(async (storeKey: string, preview: GoodsPreview, loading?: Promise<void>) => {
  const goods = loadGoods(storeKey, loading);
  await showSaleAttrMultiSheet({ preview, itemInfo: goods, sku: goods.then(({ sku }) => sku) });
});
