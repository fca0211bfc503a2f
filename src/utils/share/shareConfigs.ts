import { settings } from '@/framework/config/settings';
import type { ShareConfig } from '@/platform/umeng/types';

/** With the field names of the share SDK. */
const configFor = (appKey: string, more: { channel?: string; qqUrl?: string }): ShareConfig => ({
  appKey,
  channel: more.channel,
  appId: '',
  url: '',
  WeChat: { appKey: settings.wechatAppId, appSecret: settings.wechatAppSecret },
  QQ: { appKey: settings.qqAppId, appSecret: settings.qqAppKey, url: more.qqUrl },
  Sina: { appKey: settings.weiboAppKey, appSecret: settings.weiboAppSecret, url: settings.webHost },
  Alipay: { appKey: '' },
});

/** The app's keys at the other firms. They come from the build's settings, whatever its environment. */
export const shareConfigs = {
  iOS: configFor(settings.umengIosKey, { channel: '', qqUrl: settings.webHost }),
  Android: configFor(settings.umengAndroidKey, {}),
};
