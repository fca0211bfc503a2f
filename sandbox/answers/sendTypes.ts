import { allSendTypes, sendTypesFor } from '../world/trade/sendTypes';
import { signedIn, type Answers } from './answer';

export const sendTypes: Answers<'order_commonv2'> = {
  getSendTypes: (_world, { count }) => ({ items: sendTypesFor(Number(count)) }),
  getSendTypeList: () => ({ items: allSendTypes() }),
  getUserConfig: (_world, _params, caller) => {
    signedIn(caller);
    return { status: 0, qualityInspectionWeb: 0 };
  },
};
