import { sandboxUrl } from '../framework/config/buildConfig';
import { settings } from '../framework/config/settings';
import { phoneAlipay } from '../platform/alipay';
import type { Alipay } from '../platform/alipay/types';
import { sandboxAlipay } from '../platform/alipay/sandboxAlipay';
import { phoneAppleSignIn } from '../platform/apple';
import type { AppleSignIn } from '../platform/apple/types';
import { sandboxAppleSignIn } from '../platform/apple/sandboxAppleSignIn';
import { phoneShareSdk } from '../platform/umeng';
import type { ShareSdk } from '../platform/umeng/types';
import { sandboxShareSdk } from '../platform/umeng/sandboxShareSdk';
import { phoneWechat } from '../platform/wechat';
import type { WechatSdk } from '../platform/wechat/types';
import { sandboxWechat } from '../platform/wechat/sandboxWechat';

/*
 * The SDKs of other firms' apps. A build that talks to the sandbox gets simulated ones, where the developer chooses
 * each outcome in a dialog.
 */
const isSandbox = !settings.gatewayAddress;
const server = `${sandboxUrl}/outside`;

export const WechatLib: WechatSdk = isSandbox ? sandboxWechat(server) : phoneWechat;
export const shareSdk: ShareSdk = isSandbox ? sandboxShareSdk(server) : phoneShareSdk;
export const alipay: Alipay = isSandbox ? sandboxAlipay(server) : phoneAlipay;
export const appleSignIn: AppleSignIn = isSandbox ? sandboxAppleSignIn(server) : phoneAppleSignIn;
