import { Toast } from '../../components/overlay/Toast';
import type { ShopDetail } from '../../utils/shop/ShopDetail';

/** Shares a stall. */
export const shareShop = (_stall: Partial<ShopDetail>): void => Toast.info('分享尚未开放');
