import { Toast } from '@/components/overlay/Toast';
import { ApiError } from '@/framework/api/ApiError';
import { settings } from '@/framework/config/settings';
import { networkError } from '@/platform/http/failures';
import { WechatLib } from '../outsideFirms';
import { resolveOnReturn } from './resolveOnReturn';

export interface WechatAuthResult {
  errCode: 0;
  errStr: '';
  openid: string;
  accessToken: string;
  /** The same for all apps of one owner. */
  uid: string;
}

/** WeChat's own error codes, as its messages contain them. */
const CANCELLED = '-2';
const FAILURES = { [CANCELLED]: '用户取消', '-6': '微信启动失败' };

const explain = (error: unknown): unknown => {
  const { message, msg } = error as { message?: string; msg?: string };
  const known = Object.entries(FAILURES).find(([code]) => (message || msg || '').includes(code));
  return known ? new ApiError({ code: Number(known[0]), msg: known[1] }) : error;
};

const requestCode = async (): Promise<string> => {
  const answer = await resolveOnReturn(WechatLib.sendAuthRequest('snsapi_userinfo'));
  if (!('code' in answer)) throw new Error(CANCELLED);
  const { errCode, errStr, code } = answer;
  if (errCode !== 0) throw new ApiError({ code: errCode, msg: errStr });
  return code;
};

/** Seconds. Android itself sets no limit. */
const LONGEST_WAIT = 15;

const fetchIds = async (code: string): Promise<Record<string, string>> => {
  const { wechatApi, wechatAppId: appid, wechatAppSecret: secret } = settings;
  const query = new URLSearchParams({ appid, secret, code, grant_type: 'authorization_code' });
  const request = new AbortController();
  const timer = setTimeout(() => request.abort(), LONGEST_WAIT * 1000);
  try {
    const response = await fetch(`${wechatApi}/sns/oauth2/access_token?${query}`, { signal: request.signal });
    return (await response.json()) as Record<string, string>;
  } catch (error) {
    throw networkError(error);
  } finally {
    clearTimeout(timer);
  }
};

/** Lets the user sign in with WeChat. A failure has a `msg` or a `message` to show. */
export const auth = async (): Promise<WechatAuthResult> => {
  const code = await requestCode().catch((error: unknown) => Promise.reject(explain(error)));
  Toast.loading('授权成功, 处理中', LONGEST_WAIT);
  const { openid, access_token, unionid } = await fetchIds(code);
  return { errCode: 0, errStr: '', openid: openid ?? '', accessToken: access_token ?? '', uid: unionid ?? '' };
};
