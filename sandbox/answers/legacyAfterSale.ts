/*
 * Handles refunds and returns of older orders, from the calculation to the parcel sent back. Lines
 * named by a client are first resolved to the buyer's own lines of a single order by sharesOf; an
 * existing application is found by its id or its lines. After these checks, the steps in the
 * legacyAfterSale module of the world carry out the change. Which moves a buyer may make depends
 * on the application's status, as the table of ways lays down.
 */
import type { LegacyRefundLine, LegacyStatusMove } from '@/framework/api/records/legacyOrder';
import { apply, resubmit, sendBack, withdraw } from '../world/legacyOrders/legacyAfterSale';
import { applicationWith, findLegacyLine, legacyApplicationsOf } from '../world/legacyOrders/legacyBook';
import { legacyFees, type Share } from '../world/legacyOrders/legacyFees';
import { lineStatus, WITHDRAWN, type LegacyApplication, type LegacyOrder } from '../world/legacyOrders/LegacyOrder';
import { refuse } from '../world/refuse';
import { findTeam } from '../world/teams';
import type { World } from '../world/World';
import type { Answers, Caller } from './answer';
import { legacyBuyer, ownLegacyOrder } from './legacyCaller';
import { legacyApplicationRecord, legacyRefundFee, legacyTeamDetail } from './shapes/legacyOrder';

const { fetched, sent, refunding, refundRefused } = lineStatus;
const { returnAsked, returnAgreed, returning, returnRefused } = lineStatus;

const CHANGED = '申请状态已变化，请刷新后重试';

/** The statuses that a buyer can set, by the application's current status. */
const ways: Record<number, readonly number[]> = {
  [refunding]: [fetched],
  [refundRefused]: [refunding, fetched],
  [returnAsked]: [sent],
  [returnAgreed]: [sent, returning],
  [returning]: [sent],
  [returnRefused]: [sent, returnAsked, returning],
};

const applicationOf = (world: World, order: LegacyOrder, lineIds: readonly string[]): LegacyApplication => {
  const application = applicationWith(world, order.buyer, lineIds[0] ?? '');
  const ids = application?.lines.map(({ line }) => line.id) ?? [];
  const isWhole = ids.length === lineIds.length && ids.every((id) => lineIds.map(String).includes(id));
  return application?.order === order && isWhole ? application : refuse('申请不存在');
};

/** The status of lines only changes together with their application's. */
export const moveApplication = (world: World, order: LegacyOrder, asked: LegacyStatusMove): void => {
  const { order_son_ids = [], currentStatus, nextStatus, express_no = '' } = asked;
  const application = applicationOf(world, order, order_son_ids);
  const { status } = application;
  // currentStatus is what the client believes. If the application has moved on since, the request
  // rests on an old view and is refused, even if the step would be possible from the new status. A
  // status without an entry in ways allows no move.
  if (status !== Number(currentStatus) || !ways[status]?.includes(Number(nextStatus))) refuse(CHANGED);
  if (nextStatus === fetched || nextStatus === sent) return withdraw(application);
  // Once withdrawing is dealt with, what remains is either a refused application handed in again
  // or an agreed return whose parcel is now on its way. Only the latter needs a parcel number.
  if (status !== returnAgreed) return resubmit(world, application);
  if (!express_no.trim()) refuse('请填写物流单号');
  return sendBack(world, application, express_no.trim());
};

const sharesOf = (
  world: World,
  caller: Caller,
  lines: readonly Pick<LegacyRefundLine, 'order_son_id' | 'amount'>[],
) => {
  const buyer = legacyBuyer(world, caller);
  const found = lines.map(({ order_son_id, amount }) => ({
    ...(findLegacyLine(world, buyer, order_son_id) ?? refuse('商品不存在')),
    amount: Number(amount),
  }));
  // An empty list has no first line and is refused here along with lines from different orders.
  // Orders are compared as objects, which works because both sides come from the same world.
  const [first] = found;
  if (!first || found.some(({ order }) => order !== first.order)) return refuse('请选择同一订单的商品');
  return { order: first.order, shares: found };
};

/** The refund for the lines, calculated as in the application itself. */
const feesFor = (world: World, caller: Caller, orderId: string, lines: Parameters<typeof sharesOf>[2]) => {
  const order = ownLegacyOrder(world, caller, orderId);
  const asked = sharesOf(world, caller, lines);
  // The order and the lines arrive separately, so they might not belong together.
  if (asked.order !== order) refuse('商品不在该订单中');
  const shares = asked.shares.map(({ line, amount }): Share => {
    // The condition is negated as a whole so that NaN fails too: for a line of three pieces, 0, 4
    // and "x" are all refused.
    if (!(amount > 0 && amount <= line.amount)) refuse('申请数量超出可退数量');
    const former = applicationWith(world, order.buyer, line.id);
    const entry = former?.lines.find((one) => one.line === line);
    // A line in a running application has already left its former status. The fees must follow the
    // status from before the application, or the sum would change once it is handed in; after a
    // withdrawal the line's own status counts again.
    return { line, amount, before: former && former.status !== WITHDRAWN && entry ? entry.before : line.status };
  });
  return legacyFees(order, shares);
};

const ownApplication = (world: World, caller: Caller, id: string | undefined): LegacyApplication =>
  legacyApplicationsOf(world, legacyBuyer(world, caller)).find((one) => one.id === String(id)) ?? refuse('申请不存在');

/** Refunds and returns of older orders. */
export const legacyAfterSale: Answers<'order'> = {
  // Fees are kept in hundredths, so a total of 1250 is answered as 12.5.
  postDaifaBatchRefundCalculate: (world, { order_id, refundInfo }, caller) => ({
    total: feesFor(world, caller, order_id, refundInfo).total / 100,
  }),
  getOrderCalRefundMoney: (world, { order_id, order_info }, caller) =>
    legacyRefundFee(feesFor(world, caller, order_id, order_info)),

  postBatchRefundAction: (world, { action, type, params = [], id }, caller) => {
    if (action === 'cancel') {
      const application = ownApplication(world, caller, id);
      // Each status listed in ways can lead back to fetched or sent, so having an entry means that
      // the application can still be withdrawn. Ended ones have none.
      if (!ways[application.status]) refuse(CHANGED);
      withdraw(application);
      return { id: application.id };
    }
    const { order, shares } = sharesOf(world, caller, params);
    // The reason, remark, vouchers and parcel number are read from the first line and stand for
    // the whole application.
    const { reason = '', mark = '', file_code = '', expressNo = '' } = params[0] ?? {};
    // Splitting an empty text gives one empty entry, which the filter removes.
    const vouchers = file_code.split(',').filter(Boolean);
    const request = { kind: type, order, shares, reasons: { reason, mark, vouchers }, expressNo: expressNo.trim() };
    return { id: apply(world, request).id };
  },
  postEditReturnExpressNo: (world, { order_son_id, express_no }, caller) => {
    // The amount of 1 is there to fit the parameter and has no effect, since just the order is
    // used.
    const { order } = sharesOf(
      world,
      caller,
      order_son_id.map((id) => ({ order_son_id: id, amount: 1 })),
    );
    const application = applicationOf(world, order, order_son_id);
    if (application.status !== returning) refuse(CHANGED);
    if (!express_no.trim()) refuse('请填写物流单号');
    // Replaces the number in place and leaves the status alone, as the parcel is already on its
    // way.
    application.expressNo = express_no.trim();
  },

  getRefundReturnBatchDetail: (world, { id }, caller) =>
    legacyApplicationRecord(world, ownApplication(world, caller, id)),
  getRefundReturnSingleStatus: (world, { order_son_id = '' }, caller) =>
    legacyApplicationRecord(
      world,
      applicationWith(world, legacyBuyer(world, caller), order_son_id) ?? refuse('申请不存在'),
    ),
  getDaifaTeamDetail: (world, { teamId = '' }) => {
    const team = findTeam(world, teamId);
    return team ? legacyTeamDetail(team) : refuse('代发团队不存在');
  },
};
