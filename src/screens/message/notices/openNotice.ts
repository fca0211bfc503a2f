import { Toast } from '@/components/overlay/Toast';
import type { NotificationMessage } from '@/framework/api/records/notice';
import { CREATE_SHOP_TYPE } from '@/framework/config/enums/goods';
import { Navigator } from '@/framework/navigation/Navigator';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { openApplication } from '@/utils/shop/openApplication';
import { AppRedirectType, noticeTarget, redirectOf } from './noticeTarget';

/** An application that was refused may have been approved meanwhile. */
const openRefusedApplication = async (id?: number | string): Promise<void> => {
  const status = await openApplication(Number(id));
  if (status === CREATE_SHOP_TYPE.success) Toast.info('已通过审核，可以在“我的”切换到档口', 2);
};

/** Opens what a notice is about. */
export const openNotice = (notice: NotificationMessage): void | Promise<void> => {
  const target = noticeTarget(notice);
  if (target === 'unknown') return Toast.info('该版本不支持显示该消息，请升级新版本或使用浏览器查看', 2);
  if (!target) return undefined;
  const { app_redirect_type: type, apply_id } = redirectOf(notice);
  if (type === AppRedirectType.shopApplyFail) return openRefusedApplication(apply_id);
  // Callbacks of an editor that was opened earlier no longer apply.
  if (type === AppRedirectType.newsFail) Store.update(STATEKEYS.NEWS_PUBLISH_CALLBACK, null);
  return Navigator.to(...target);
};
