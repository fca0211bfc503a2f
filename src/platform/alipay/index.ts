import { requireOptionalNativeModule } from 'expo';
import { connectAlipay, type NativeAlipay } from './connectAlipay';
import { missingAlipay } from './missingAlipay';

const native = requireOptionalNativeModule<NativeAlipay>('Alipay');

export const phoneAlipay = native ? connectAlipay(native) : missingAlipay;
