import { sendTypesFor } from '../world/trade/sendTypes';
import { signedIn, type Answers } from './answer';

/** What buyers choose from while they order. */
export const orderChoices: Answers<'order_commonv2'> = {
  getSendTypes: (_world, { count }) => ({ items: sendTypesFor(Number(count)) }),
  getUserConfig: (_world, _params, caller) => {
    signedIn(caller);
    return { status: 0, qualityInspectionWeb: 0 };
  },
};
