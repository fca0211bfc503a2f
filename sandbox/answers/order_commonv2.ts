import { sendTypes, sendTypesFor } from '../world/trade/sendTypes';
import { addresses } from './addresses';
import { signedIn, type Answers } from './answer';

export const order_commonv2: Answers<'order_commonv2'> = {
  ...addresses,

  getSendTypes: (_world, { count }) => ({ items: sendTypesFor(Number(count)) }),
  getSendTypeList: () => ({ items: [...sendTypes] }),
  getUserConfig: (_world, _params, caller) => {
    signedIn(caller);
    return { status: 0, qualityInspectionWeb: 0 };
  },
  getReturnNotice: () => [
    {
      sietID: 42,
      message: '广州站退货需保持吊牌、包装完好，并在代发同意后7天内寄回；拒收件由快递整理退回，时效不保。',
      url: '',
    },
  ],
};
