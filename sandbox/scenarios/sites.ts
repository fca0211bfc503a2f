import { shareCartBetweenSites } from '../world/cart';
import { sites as allSites } from '../world/sites';
import { setSiteNotice } from '../world/siteNotices';
import { markets } from '../world/stalls/markets';
import { leaveMarket } from '../world/teams';
import { reviewDelay } from '../world/stalls/reviewDelay';
import { growWild } from '../world/wild/wildness';
import type { Scenario } from './index';

/** Scenarios for sites, some of which restrict ordering. */
export const sites: Record<string, Scenario> = {
  /** Every other stall and its goods have the longest texts, every badge and the highest prices. */
  wild: growWild,
  /** An order can be of several sites. */
  'joint-cart': shareCartBetweenSites,
  /** Everything that stall owners submit is reviewed only after a day. */
  'slow-review': (world) => {
    reviewDelay(world).seconds = 86400;
  },
  /** On every site, no dropship team goes to the first market. */
  'no-team': (world) => {
    for (const { id, zdid } of markets) if (id % 100 === 1) leaveMarket(world, zdid, id);
  },
  /** The dropship service of every site is on holiday. */
  'site-closed': (world) => {
    const msg = '代发服务休假中，1月3日恢复下单';
    for (const { zdid } of allSites) setSiteNotice(world, zdid, { isSubmitOrder: false, isAddCard: false, msg });
  },
};
