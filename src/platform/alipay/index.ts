import type { Alipay } from './types';

/** Without the firm's module in the build the phone behaves as if Alipay weren't installed. */
export const phoneAlipay = { pay: () => Promise.resolve({ resultStatus: '4000' }) } satisfies Alipay;
