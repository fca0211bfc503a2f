import { Toast } from '@/components/overlay/Toast';
import { ApiClient } from '@/framework/api/ApiClient';
import { sandboxUrl } from '@/framework/config/buildConfig';
import { getDeviceChannel } from '@/framework/config/getDeviceChannel';
import { currentPage } from '@/framework/navigation/Page';
import { appleSignIn } from '@/utils/outsideFirms';
import { auth as authWithShareSdk, PLATFORM } from '@/utils/share/UMShare';
import { friendlyTipsForError } from '@/utils/common/friendlyTipsForError';
import { getUserIp } from '@/utils/user/getUserIp';
import { auth as authWithWechat } from '@/utils/wechat/auth';
import { onOauthed } from './onOauthed';

const PROCESSING = '授权成功, 处理中';

/** What Apple's own codes mean for the user. */
const APPLE_FAILURES: Record<string, string> = { 1000: '授权失败', 1001: '用户取消操作' };

const showError = (error: unknown, message: string): void => {
  const { code = '' } = (error ?? {}) as { code?: number | string };
  Toast.info(friendlyTipsForError(error, `${message} ${code}`), 1);
};

const loginWithQQ = async (): Promise<void> => {
  try {
    const { openid = '', accessToken = '' } = await authWithShareSdk(PLATFORM.UMSocialPlatformType_QQ);
    Toast.loading(PROCESSING);
    const { data } = await ApiClient.account.postQQOauth({ openId: openid, accessToken, type: 'app' });
    Toast.hide();
    onOauthed('qq', { qq_open_id: openid, access_token: accessToken }, data);
  } catch (error) {
    showError(error, 'QQ授权登录失败');
  }
};

const loginWithWechat = async (): Promise<void> => {
  try {
    const { openid, accessToken, uid } = await authWithWechat();
    Toast.loading(PROCESSING);
    const { data } = await ApiClient.account.postWechatOauth({ openId: openid, accessToken, type: 'app' });
    Toast.hide();
    onOauthed('wechat', { wechat_open_id: openid, wechat_union_id: uid }, data);
  } catch (error) {
    showError(error, '微信授权登录失败');
  }
};

/** Opens a page of the platform that forwards to Taobao. */
const loginWithWangwang = async (): Promise<void> => {
  const page = currentPage();
  try {
    const { data } = await ApiClient.user.getWangWangAuth();
    // The sandbox gives the path only.
    page.to('ROUTES_ALI_LOGIN', { uri: data.url.startsWith('/') ? sandboxUrl + data.url : data.url });
  } catch (error) {
    const { code = '' } = error as { code?: number };
    Toast.info(`旺旺授权登陆失败 ${code}`);
  }
};

export const loginWithApple = async (): Promise<void> => {
  try {
    const { user, identityToken, isRealUserStatusSupported } = await appleSignIn.request();
    if ((await appleSignIn.getCredentialState(user)) !== 'authorized') return Toast.info('苹果授权登录失败');
    if (!isRealUserStatusSupported) return Toast.info('账号不支持，请确保账号正确性');
    Toast.loading(PROCESSING);
    const app = { loginType: 'APP', ip: await getUserIp(), channel: getDeviceChannel() } as const;
    const { data } = await ApiClient.account.postAppleOauth({ openToken: identityToken, openID: user, ...app });
    Toast.hide();
    onOauthed('apple', { apple_open_id: user, access_token: identityToken }, data);
  } catch (error) {
    const appleMessage = APPLE_FAILURES[String((error as { code?: unknown }).code)];
    if (appleMessage) Toast.info(appleMessage, 1);
    else showError(error, '苹果授权登录失败');
  }
  return undefined;
};

export const qqLogin = { name: 'QQ', color: '#1B63D1', login: loginWithQQ } as const;

/** The third parties whose accounts can be used to sign in, besides QQ and Apple. */
export const thirdPartyLogins = [
  { name: '淘宝', color: '#B84A00', login: loginWithWangwang },
  { name: '微信', color: '#0B7A53', login: loginWithWechat },
] as const;
