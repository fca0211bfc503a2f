import { Toast } from '../../components/overlay/Toast';
import type { GoodsShareKind, SharedGoods } from '../../framework/api/records/sharedGoods';
import { currentPage } from '../../framework/navigation/Page';
import { loadForSharing } from '../share/goods/loadForSharing';

export type UploadSocial = Extract<GoodsShareKind, `upload_${string}`>;

/** Opens the sharing of the goods as pictures. Data that can't be loaded is left out. */
export const shareFromUpload = async (goods: SharedGoods, type: UploadSocial): Promise<void> => {
  const page = currentPage();
  Toast.loading('加载中');
  const goodsInfo = await loadForSharing(goods, { withSku: true });
  Toast.hide();
  page.to('ROUTES_ITEM_SHARE_MULTI', { goodsInfo, type });
};
