import { ApiError } from '@/framework/api/ApiError';
import { deviceInfo } from '@/platform/device';
import type { ThirdPartyIdentity, ShareConfig } from '@/platform/umeng/types';
import { shareSdk } from '../outsideFirms';

export { WechatLib } from '../outsideFirms';

/** The share SDK's numbers for the places that it shares to. */
export const PLATFORM = {
  UMSocialPlatformType_QQ: 0,
  UMSocialPlatformType_Sina: 1,
  UMSocialPlatformType_WechatSession: 2,
  UMSocialPlatformType_WechatTimeLine: 3,
  UMSocialPlatformType_Qzone: 4,
  UMSocialPlatformType_Email: 5,
  UMSocialPlatformType_Sms: 6,
  UMSocialPlatformType_Facebook: 7,
  UMSocialPlatformType_Twitter: 8,
  UMSocialPlatformType_WechatFavorite: 9,
  UMSocialPlatformType_TencentWb: 12,
  UMSocialPlatformType_Douban: 13,
  UMSocialPlatformType_Line: 25,
  UMSocialPlatformType_APSession: 28,
  UMSocialPlatformType_KakaoTalk: 29,
} as const;

export type SharePlatform = (typeof PLATFORM)[keyof typeof PLATFORM];

/** WeChat's numbers for the destinations of a share. */
export const WechatLibTypes = { chat: 0, timeline: 1, favourites: 2, specifiedChat: 3 } as const;

export interface ShareContent {
  platform: SharePlatform;
  text?: string;
  icon?: string;
  link?: string;
  title?: string;
}

const SUCCESS = 200;
const CANCELLED = -1;
const NOT_INSTALLED = 2008;

const isIos = deviceInfo.os === 'ios';

const saysNotInstalled = (message: unknown): boolean =>
  typeof message === 'string' && !message.includes('success') && message.includes(String(NOT_INSTALLED));

export const init = (appKeys: { ios: string; android: string }, channel = 'App Store'): void =>
  shareSdk.init(isIos ? appKeys.ios : appKeys.android, channel);

export const setConfigs = (configs: { iOS: ShareConfig; Android: ShareConfig }): void =>
  shareSdk.setConfigs?.(isIos ? configs.iOS : configs.Android);

/** Whether this build can share through the SDK. */
export const hasShareSdk = (): boolean => Boolean(shareSdk.share);

/** Returns the SDK's own result. A failure has a `code` and a `msg` that can be shown. */
export const share = ({ platform, text = '', icon = '', link = '', title = '' }: ShareContent): Promise<string> =>
  new Promise((resolve, reject) => {
    if (!shareSdk.share) return reject(new ApiError({ code: NOT_INSTALLED, msg: '未安装应用' }));
    return shareSdk.share(text, icon, link, title, platform, (code, message) => {
      if (code === CANCELLED) reject(new ApiError({ code, msg: '分享已取消' }));
      else if (saysNotInstalled(message)) reject(new ApiError({ code: NOT_INSTALLED, msg: '未安装应用' }));
      else if (code !== SUCCESS) reject(new ApiError({ code, msg: message }));
      else resolve(message);
    });
  });

/** Whether people can sign in by QQ with this build. */
export const hasQQLogin = (): boolean => !shareSdk.isMissing;

/** Signs in with another firm's app, and returns its user. */
export const auth = (platform: SharePlatform): Promise<ThirdPartyIdentity> =>
  new Promise((resolve, reject) => {
    const exception = isIos ? 1 : 0;
    shareSdk.auth(platform, (code, result) => {
      if (code === CANCELLED) reject(new ApiError({ code, msg: '授权已取消' }));
      else if (code === exception) reject(new ApiError({ code, msg: '授权时发生异常' }));
      else if (saysNotInstalled(result)) reject(new ApiError({ code: NOT_INSTALLED, msg: '未安装应用' }));
      else if (code !== SUCCESS || typeof result === 'string') reject(new ApiError({ code, msg: '授权失败' }));
      else resolve(result);
    });
  });
