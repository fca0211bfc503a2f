import { Toast } from '../../../components/overlay/Toast';
import { Store } from '../../../framework/store/Store';
import { STATEKEYS } from '../../../framework/store/stateKeys';
import { getShopDetailCommon } from '../../../utils/shop/getShopDetailCommon';

/** The acting stall's card, to be saved or passed on. Its own record lacks the link and what it sells. */
export const showOwnCard = async (): Promise<void> => {
  const own = Store.get(STATEKEYS.USER_SHOP_INFO);
  if (!own) return;
  Toast.loading('加载中');
  const [shop, { showShopCard }] = await Promise.all([
    getShopDetailCommon({ sid: own.sid, zdid: own.zdid }),
    import('../../../parts/share/showShopCard'),
  ]);
  if (!shop) return;
  Toast.hide();
  showShopCard(shop, 'buttons');
};
