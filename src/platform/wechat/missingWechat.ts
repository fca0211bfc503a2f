import type { WechatSdk } from './types';

const fail = (): Promise<never> => Promise.reject(new Error('请安装微信'));

/** Without the firm's module in the build the phone behaves as if WeChat weren't installed. */
export const missingWechat = {
  registerApp: () => Promise.resolve(false),
  isInstalled: () => Promise.resolve(false),
  sendAuthRequest: fail,
  shareImage: fail,
  shareLocalImage: fail,
  shareMiniProgram: fail,
  shareWebpage: fail,
  launchMiniProgram: fail,
} satisfies WechatSdk;
