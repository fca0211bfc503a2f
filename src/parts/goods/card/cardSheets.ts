import { Toast } from '../../../components/overlay/Toast';
import { passLogin } from '../../../utils/user/passLogin';
import type { GoodsItem } from '../GoodsItem';
import type { SkuGoods } from '../sku/SkuGoods';

/** The sheet's code comes with its first opening: lists of goods are among the first things that start. */
export const openColourSizeSheet = async (goods: SkuGoods): Promise<void> => {
  if (!(await passLogin())) return;
  try {
    const { showSaleAttrMultiSheet } = await import('../sku/showSaleAttrMultiSheet');
    await showSaleAttrMultiSheet({ itemInfo: goods });
  } catch (error) {
    console.log('规格选择未打开', error);
  }
};

export const openUploadSheet = async (_goods: Pick<GoodsItem, 'gid'>): Promise<void> => {
  if (await passLogin()) Toast.info('一键上传尚未开放');
};
