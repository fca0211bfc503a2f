import { Toast } from '@/components/overlay/Toast';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { toastFailure } from '@/utils/common/toastFailure';
import { fetchShopDetail } from '@/utils/shop/getShopDetailCommon';

/**
 * Shows the acting stall's card, to be saved or shared. It loads the public record, because the owner's lacks the link
 * and the categories.
 */
export const showOwnCard = async (): Promise<void> => {
  const own = Store.get(STATEKEYS.USER_SHOP_INFO);
  if (!own) return;
  Toast.loading('加载中');
  try {
    const [shop, { showShopCard }] = await Promise.all([
      fetchShopDetail({ sid: own.sid, zdid: own.zdid }),
      import('@/parts/share/showShopCard'),
    ]);
    Toast.hide();
    // On a slow network the user may have switched to another stall meanwhile.
    if (Store.get(STATEKEYS.USER_SHOP_INFO)?.sid === own.sid) showShopCard(shop, 'buttons');
  } catch (error) {
    toastFailure(error, '获取店铺信息失败');
  }
};
