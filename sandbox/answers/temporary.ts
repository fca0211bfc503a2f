import { remoteConfig } from '../world/remoteConfig';
import { findStall } from '../world/stalls/stalls';
import { isFreeOfFee } from '../world/trade/charges';
import type { Answers } from './answer';

export const temporary: Answers<'temporary'> = {
  getAppCofig: (world) => remoteConfig(world),
  isFreeFee: (_world, { siteID }) => ({ is_free: isFreeOfFee(Number(siteID)) }),
  /** The app compares the ids with those of goods rows, type and all. */
  isPostageDiscountShop: (world, { sids }) => ({
    sids: [...new Set(sids)].map(Number).filter((sid) => findStall(world, sid)?.hasPostageDiscount),
  }),
};
