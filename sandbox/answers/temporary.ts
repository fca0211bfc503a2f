import { remoteConfig } from '../world/remoteConfig';
import { findStall } from '../world/stalls/stalls';
import type { Answers } from './answer';

/** Where the dropship fee is waived for now. */
const freeFeeSites = [52];

export const temporary: Answers<'temporary'> = {
  getAppCofig: (world) => remoteConfig(world),
  isFreeFee: (_world, { siteID }) => ({ is_free: freeFeeSites.includes(Number(siteID)) }),
  /** The app compares the ids with those of goods rows, type and all. */
  isPostageDiscountShop: (world, { sids }) => ({
    sids: [...new Set(sids)].map(Number).filter((sid) => findStall(world, sid)?.hasPostageDiscount),
  }),
};
