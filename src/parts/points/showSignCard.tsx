import { openSheet } from '../../components/overlay/openSheet';
import { Toast } from '../../components/overlay/Toast';
import { EShopContentTab } from '../../framework/config/enums/goods';
import { currentPage } from '../../framework/navigation/Page';
import { toastFailure } from '../../utils/common/toastFailure';
import { getShopDetailCommon } from '../../utils/shop/getShopDetailCommon';
import { shareShop } from '../share/shareShop';
import { DailyTasksCard, type Sharing } from './DailyTasksCard';
import { ownStall } from './ownStall';

const shareStall = async (shopId: number): Promise<void> => {
  const page = currentPage();
  try {
    Toast.loading('加载中', 10);
    const shop = await getShopDetailCommon({ sid: shopId, zdid: ownStall(shopId)?.zdid });
    // The error has been shown already.
    if (!shop) return;
    Toast.hide();
    if (page.isInSight()) await shareShop(shop);
  } catch (error) {
    toastFailure(error, '获取档口信息失败, 请重试');
  }
};

/** Opens the stall's tasks of the day. Sharing uses the usual sheets, which also credit the points. */
export const showSignCard = async (sid: number): Promise<void> => {
  const page = currentPage();
  const sharing = await openSheet<Sharing>({ modalKey: 'points_sign_modal', label: '攒积分' }, (close) => (
    <DailyTasksCard shopId={sid} onClose={close} />
  ));
  if (sharing === 'shareShop') void shareStall(sid);
  if (sharing === 'shareGoods')
    page.to('ROUTES_SHOP_DETAIL', { id: sid, channel: 1, contentTab: EShopContentTab.GOOD });
};
