import { sandboxUrl } from '../../framework/config/buildConfig';
import { settings } from '../../framework/config/settings';
import { phoneAlipay } from '../../platform/alipay';
import type { Alipay } from '../../platform/alipay/types';
import { willingAlipay } from '../../platform/alipay/willingAlipay';
import { phoneAppleSignIn } from '../../platform/apple';
import type { AppleSignIn } from '../../platform/apple/types';
import { willingAppleSignIn } from '../../platform/apple/willingAppleSignIn';
import { phoneShareSdk } from '../../platform/umeng';
import type { ShareSdk } from '../../platform/umeng/types';
import { willingShareSdk } from '../../platform/umeng/willingShareSdk';
import { phoneWechat } from '../../platform/wechat';
import type { WechatSdk } from '../../platform/wechat/types';
import { willingWechat } from '../../platform/wechat/willingWechat';

/*
 * The other firms' apps. A build that talks to the sandbox gets willing ones: the person at the phone answers for
 * them, so that every road can be walked to its end.
 */
const isSandbox = !settings.gatewayAddress;
const server = `${sandboxUrl}/outside`;

export const WechatLib: WechatSdk = isSandbox ? willingWechat(server) : phoneWechat;
export const shareSdk: ShareSdk = isSandbox ? willingShareSdk(server) : phoneShareSdk;
export const alipay: Alipay = isSandbox ? willingAlipay(server) : phoneAlipay;
export const appleSignIn: AppleSignIn = isSandbox ? willingAppleSignIn(server) : phoneAppleSignIn;

/** WeChat's open platform, which tells who has signed in. */
export const wechatApi = settings.wechatApi || `${server}/wechat`;
