import { Toast } from '@/components/overlay/Toast';
import type { StallAudit } from '@/framework/api/records/seller';
import { CREATE_SHOP_TYPE } from '@/framework/config/enums/goods';
import { currentPage } from '@/framework/navigation/Page';
import { getCreateShopCheck } from './getCreateShopCheck';

/**
 * Opens the screen for the current state of a stall application, since lists and notices may be out of date. An
 * approved one has no screen: the caller decides what to do then.
 */
export const openApplication = async (apply_id: number): Promise<StallAudit | undefined> => {
  const page = currentPage();
  Toast.loading('加载中', 10);
  const status = await getCreateShopCheck(apply_id);
  if (status === undefined) Toast.fail('获取审核结果失败');
  else Toast.hide();
  if (status === CREATE_SHOP_TYPE.checking) page.to('ROUTES_USER_CREATE_SHOP_TIPS');
  if (status === CREATE_SHOP_TYPE.failure) page.to('ROUTES_USER_CREATE_SHOP_FAILURE');
  return status;
};
