import type { SharedGoods } from '@/framework/api/records/sharedGoods';
import type { LoadedGoods } from '@/utils/item/LoadedGoods';
import { loadModule } from '@/utils/common/loadModule';
import { withLogin } from '@/utils/user/openWithLogin';
import type { GoodsItem } from '../GoodsItem';
import type { SkuGoods } from '../sku/SkuGoods';

/**
 * The sheet's code is loaded when it is first opened, because lists of goods are among the first things shown at the
 * start.
 */
export const openColourSizeSheet = withLogin(async (goods: SkuGoods): Promise<void> => {
  const sheet = await loadModule(() => import('../sku/showSaleAttrMultiSheet'));
  try {
    await sheet?.showSaleAttrMultiSheet({ itemInfo: goods });
  } catch (error) {
    console.log('规格选择未打开', error);
  }
});

/** A list's row has fewer fields than the goods' own record, but all that the sheet shows. */
export const openUploadSheet = async ({ gid, ...goods }: GoodsItem | LoadedGoods): Promise<void> => {
  const sheet = await loadModule(() => import('@/parts/upload/showUploadSheet'));
  await sheet?.showUploadSheet(gid, { ...(goods as SharedGoods), gid });
};
