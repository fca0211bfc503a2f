import { requireOptionalNativeModule } from 'expo';
import { connectWechat } from './connectWechat';
import { missingWechat } from './missingWechat';
import type { NativeWechat } from './NativeWechat';
import type { WechatSdk } from './types';

const native = requireOptionalNativeModule<NativeWechat>('Wechat');

export const phoneWechat: WechatSdk = native ? connectWechat(native) : missingWechat;
