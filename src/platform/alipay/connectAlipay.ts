import type { Alipay } from './types';

/** `modules/alipay`. The phones' SDKs name the status as a text or as a number, and may say nothing. */
export interface NativeAlipay {
  pay: (order: string) => Promise<{ resultStatus?: string | number | null; memo?: string | null }>;
}

const UNKNOWN = '6004';

export const connectAlipay = (native: NativeAlipay): Alipay => ({
  pay: async (order) => {
    const { resultStatus, memo } = await native.pay(order);
    return { resultStatus: String(resultStatus || UNKNOWN), memo: memo ?? undefined };
  },
});
