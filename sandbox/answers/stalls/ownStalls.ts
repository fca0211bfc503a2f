import { applicationsOf } from '../../world/stalls/applications';
import { stockLinesOf } from '../../world/stalls/stockLines';
import { findStall, type Stall } from '../../world/stalls/stalls';
import type { World } from '../../world/World';
import { Refusal, signedIn, type Answers, type Caller } from '../answer';
import { applicationRow, ownStall, ownStallRow } from '../shapes/stall';

/** A stall that the caller runs. */
const ownedBy = (world: World, caller: Caller, sid: string | undefined): Stall => {
  const stall = findStall(world, sid);
  if (!stall || stall.ownerId !== signedIn(caller).id) throw new Refusal(90000, '您没有这个档口');
  return stall;
};

/** What people see of the stalls that they run or have applied for. */
export const ownStalls: Answers<'seller'> = {
  shopList: (world, _params, caller) =>
    applicationsOf(world, signedIn(caller)).flatMap(({ id, stall }) => {
      const opened = findStall(world, stall.sid);
      return opened ? [ownStallRow(opened, id)] : [];
    }),
  shopAll: (world, _params, caller) => applicationsOf(world, signedIn(caller)).map(applicationRow),
  shopDetail: (world, { shop_id }, caller) => {
    const stall = ownedBy(world, caller, shop_id);
    const application = applicationsOf(world, signedIn(caller)).find((one) => one.stall.sid === stall.sid);
    return ownStall(stall, application?.id ?? 0);
  },
  getStockCount: (world, { shopID, statuses = '' }, caller) => {
    const lines = stockLinesOf(world, ownedBy(world, caller, shopID));
    const count = (status: number): number =>
      lines.filter((line) => line.status === status).reduce((sum, line) => sum + line.count, 0);
    return { items: statuses.split(',').map((status) => ({ status: Number(status), count: count(Number(status)) })) };
  },
};
