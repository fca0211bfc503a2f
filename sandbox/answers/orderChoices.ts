import { sendTypesFor } from '../world/trade/sendTypes';
import { signedIn, type Answers } from './answer';

/** The options that buyers choose from when they order. */
export const orderChoices: Answers<'order_commonv2'> = {
  getSendTypes: (_world, { count }) => ({ items: sendTypesFor(Number(count)) }),
  getUserConfig: (_world, _params, caller) => {
    signedIn(caller);
    return { status: 0, qualityInspectionWeb: 0 };
  },
};
