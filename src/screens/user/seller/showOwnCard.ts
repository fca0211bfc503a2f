import { Toast } from '../../../components/overlay/Toast';
import { Store } from '../../../framework/store/Store';
import { STATEKEYS } from '../../../framework/store/stateKeys';
import { toastFailure } from '../../../utils/common/toastFailure';
import { fetchShopDetail } from '../../../utils/shop/getShopDetailCommon';

/** The acting stall's card, to be saved or passed on. Its own record lacks the link and what it sells. */
export const showOwnCard = async (): Promise<void> => {
  const own = Store.get(STATEKEYS.USER_SHOP_INFO);
  if (!own) return;
  Toast.loading('加载中');
  try {
    const [shop, { showShopCard }] = await Promise.all([
      fetchShopDetail({ sid: own.sid, zdid: own.zdid }),
      import('../../../parts/share/showShopCard'),
    ]);
    Toast.hide();
    // On a slow network people may act as another stall by now.
    if (Store.get(STATEKEYS.USER_SHOP_INFO)?.sid === own.sid) showShopCard(shop, 'buttons');
  } catch (error) {
    toastFailure(error, '获取店铺信息失败');
  }
};
