import type { Alipay } from './types';

/** Without the firm's module in the build the phone behaves as if Alipay weren't installed. */
export const missingAlipay: Alipay = { pay: () => Promise.resolve({ resultStatus: '4000' }) };
