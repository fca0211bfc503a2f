import { Toast } from '../../components/overlay/Toast';
import { ApiClient } from '../../framework/api/ApiClient';
import { currentPage } from '../../framework/navigation/Page';
import { toastFailure } from '../common/toastFailure';

/**
 * Opens the platform's own page, which links a Taobao account to the user's. `onSuccess` is called once that is done,
 * the page is closed and the user's record is up to date.
 */
export const linkWangwang = async (onSuccess?: () => unknown): Promise<void> => {
  const page = currentPage();
  Toast.loading('加载中');
  try {
    const { data: uri } = await ApiClient.user.getConnectWangWang();
    Toast.hide();
    page.to('ROUTES_CONNECT_ACCOUNT_WEBVIEW', { uri, onSuccess });
  } catch (error) {
    toastFailure(error, '获取旺旺授权链接失败');
  }
};
