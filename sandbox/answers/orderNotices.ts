import type { Answers } from './answer';
import { sendTypes } from '../world/trade/sendTypes';

/** Notices about shipping and returns. */
export const orderNotices: Answers<'order_commonv2'> = {
  getSendTypeList: () => ({ items: [...sendTypes] }),
  getReturnNotice: () => [
    {
      sietID: 42,
      message: '广州站退货需保持吊牌、包装完好，并在代发同意后7天内寄回；拒收件由快递整理退回，时效不保。',
      url: '',
    },
  ],
};
