import { pageOf } from '../world/paging';
import { findStall } from '../world/stalls/stalls';
import type { Answers } from './answer';
import { flag } from './shapes/flag';
import { flagshipShop } from './shapes/stall';
import { foundStalls, latestGoods } from './stalls/stallSearch';
import { ownStalls } from './stalls/ownStalls';
import { stallFigures } from './stalls/stallFigures';
import { stallStock } from './stalls/stallStock';

const LATEST = 8;

export const seller: Answers<'seller'> = {
  ...ownStalls,
  ...stallStock,
  ...stallFigures,

  hasDaifaV2: (world, { shopIDs }) => ({
    items: shopIDs.map((shopID) => {
      const { isExists = false, isOutOfService = true } = findStall(world, shopID)?.dropship ?? {};
      return { shopID, isExists, isOutOfService, status: isExists && !isOutOfService };
    }),
  }),
  shopv2Detail: (world, { sid }) => ({ is_flagship: flag(Boolean(findStall(world, sid)?.isFlagship)) }),
  postEsShopList: (world, query, { device }) =>
    pageOf(foundStalls(world, query, device), query, (stall) =>
      flagshipShop(stall, latestGoods(world, stall).slice(0, LATEST)),
    ),
};
