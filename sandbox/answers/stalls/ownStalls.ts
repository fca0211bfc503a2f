import { applicationsOf } from '../../world/stalls/applications';
import { stockLinesOf } from '../../world/stalls/stockLines';
import { findStall } from '../../world/stalls/stalls';
import { signedIn, type Answers } from '../answer';
import { applicationFacts, applicationRow, ownStall, ownStallRow } from '../shapes/ownStall';
import { ownStallOf } from './stallOf';

/** What people see of the stalls that they run or have applied for. */
export const ownStalls: Answers<'seller'> = {
  shopList: (world, _params, caller) =>
    applicationsOf(world, signedIn(caller)).flatMap(({ id, stall }) => {
      const opened = findStall(world, stall.sid);
      return opened ? [ownStallRow(opened, id)] : [];
    }),
  shopAll: (world, _params, caller) => applicationsOf(world, signedIn(caller)).map(applicationRow),
  applyResult: (world, { apply_id }, caller) => {
    const application = applicationsOf(world, signedIn(caller)).find(({ id }) => id === Number(apply_id));
    if (!application) return { status: -1, shop_info: '', result: '' };
    return {
      status: application.status,
      shop_info: JSON.stringify(applicationFacts(application, signedIn(caller))),
      result: application.reason,
    };
  },
  shopDetail: (world, { shop_id }, caller) => {
    const stall = ownStallOf(world, caller, shop_id);
    const application = applicationsOf(world, signedIn(caller)).find((one) => one.stall.sid === stall.sid);
    return ownStall(stall, application?.id ?? 0);
  },
  getStockCount: (world, { shopID, statuses = '' }, caller) => {
    const lines = stockLinesOf(world, ownStallOf(world, caller, shopID));
    const count = (status: number): number =>
      lines.filter((line) => line.status === status).reduce((sum, line) => sum + line.count, 0);
    return { items: statuses.split(',').map((status) => ({ status: Number(status), count: count(Number(status)) })) };
  },
};
