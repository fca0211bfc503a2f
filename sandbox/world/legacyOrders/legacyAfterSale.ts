/*
 * Carries a refund or return of older goods from the request to a payment, a refusal or a
 * withdrawal. `apply` checks a request, opens an application and submits it; after that, timers
 * call `decide`, which pays, refuses or lets the buyer send the goods. An application and its
 * lines use the same status numbers, and `setStatus` writes both. It also raises `version`, which
 * disarms timers set earlier, so a step has to set the status first and schedule afterwards.
 */
import { BILL_BUSINESS_TYPE } from '@/framework/config/enums/orders';
import type { Account } from '../accounts';
import { refuse } from '../refuse';
import { later } from '../schedule';
import { book } from '../wallets';
import { needsReturnPermission } from './returnPermission';
import { areaOf, type World } from '../World';
import { isInAfterSale, legacyApplicationsOf, legacyOrdersOf, nextLegacyId } from './legacyBook';
import { feesOfApplication } from './legacyFees';
import {
  lineStatus,
  WITHDRAWN,
  type LegacyApplication,
  type LegacyLine,
  type LegacyOrder,
  type LegacyReasons,
} from './LegacyOrder';

const DAY = 86400;
/** Seconds that a team takes to look at an application, and until a returned parcel is with it. */
const REVIEW_TIME = 15;
const WAY_BACK = 20;
/** How long a buyer can think about a refusal, or look for the parcel's number. */
const BUYER_TIMEOUT = 7 * DAY;

const { fetched, sent, refunding, refundRefused, refunded, received } = lineStatus;
const { returnAsked, returnAgreed, returning, returnRefused, returned } = lineStatus;

/** The application and its lines move together. */
const setStatus = (application: LegacyApplication, status: number, until = 0): void => {
  // Leaving out `until` clears an earlier deadline. The higher version makes actions that are
  // still scheduled for the old status do nothing.
  Object.assign(application, { status, until, version: application.version + 1 });
  for (const { line } of application.lines) line.status = status;
};

/** Schedules an action, which is skipped if the application has changed by then. */
const scheduleUnlessChanged = (
  world: World,
  application: LegacyApplication,
  seconds: number,
  run: () => void,
): void => {
  // The version is read now and compared when the time is up. If `submit` leaves version 1 and the
  // buyer withdraws within the 15 seconds, the version is 2 and the review is skipped.
  const { version } = application;
  later(world, seconds, () => {
    if (application.version === version) run();
  });
};

/** Restores the previous status of every line. */
export const withdraw = (application: LegacyApplication): void => {
  const { order, lines } = application;
  // This also overwrites the status of the lines, so they can only be restored after it.
  setStatus(application, WITHDRAWN);
  // The order may have been received while the return was running. `receiveLegacyOrder` moves only
  // lines that are `sent` at that moment, so a line in a return missed the change and catches up
  // here. Lines that were split off stay separate.
  for (const { line, before } of lines) line.status = before === sent && order.status === 'SUCCESS' ? received : before;
};

const waitForBuyer = (world: World, application: LegacyApplication, status: number): void => {
  // The deadline shown in `until` and the timer below use the same time span. If the buyer does
  // nothing for seven days, the application is withdrawn.
  setStatus(application, status, world.clock.now() + BUYER_TIMEOUT);
  scheduleUnlessChanged(world, application, BUYER_TIMEOUT, () => withdraw(application));
};

const turnDown = (world: World, application: LegacyApplication, refusal: string): void => {
  application.refusal = refusal;
  // The refused statuses don't count as being in after-sale, so the buyer can resubmit this
  // application or file a new one for the same lines.
  waitForBuyer(world, application, application.kind === 'refund' ? refundRefused : returnRefused);
};

const payBack = (world: World, application: LegacyApplication): void => {
  const { id, kind, order } = application;
  const fees = feesOfApplication(application);
  // The fees are stored because a later calculation could differ. With two lines refunded one
  // after the other, the first refund has no postage; once both are `refunded`, calculating it
  // again would add the postage to it.
  application.paid = fees;
  setStatus(application, kind === 'refund' ? refunded : returned);
  const content = `旧订单 ${order.id} ${kind === 'refund' ? '退款' : '退货退款'}`;
  const refundLockID = `L${id}`;
  book(world, order.buyer, { businessID: BILL_BUSINESS_TYPE.daifa, refundLockID, content, money: fees.total });
};

/** Why a team refuses. It refuses once: a second application is accepted. */
const refusalOf = ({ kind, lines, reason, vouchers, isSecondTry }: LegacyApplication): string => {
  if (isSecondTry) return '';
  // One fetched line is enough to refuse the whole refund. Gifts and boxes of a `WAIT_SEND` order
  // begin as `fetched`, so a first request that includes them is refused.
  if (kind === 'refund')
    return lines.some(({ before }) => before === fetched) ? '商品已拿货，请与代发沟通后重新提交' : '';
  return reason === '质量问题' && vouchers.length === 0 ? '请上传质量问题的照片，或与代发沟通后重新提交' : '';
};

/** The team reviews the application, or the returned goods. */
const decide = (world: World, application: LegacyApplication): void => {
  // Runs up to twice for a return: at `returnAsked` it leads to `returnAgreed`, and at `returning`
  // it leads to the payment. A refund comes here once per submission, at `refunding`, and is paid
  // or refused.
  const refusal = refusalOf(application);
  if (refusal) turnDown(world, application, refusal);
  else if (application.status === returnAsked) waitForBuyer(world, application, returnAgreed);
  else payBack(world, application);
};

/** Records the waybill number of a return. */
export const sendBack = (world: World, application: LegacyApplication, expressNo: string): void => {
  Object.assign(application, { expressNo, sent: world.clock.now() });
  // Ends the buyer's seven-day timer from `returnAgreed` by raising the version. The status also
  // tells `decide` that the goods are back and that the next step is the payment.
  setStatus(application, returning);
  scheduleUnlessChanged(world, application, WAY_BACK, () => decide(world, application));
};

const submit = (world: World, application: LegacyApplication): void => {
  const { kind, order, expressNo } = application;
  // Without a need for permission there is no first review, so a missing photo is only noticed
  // when the parcel has arrived.
  if (kind === 'return' && !needsReturnPermission(order)) {
    // A number given with the request starts the way back at once. A resubmitted application still
    // has its number and takes this path again.
    if (expressNo) sendBack(world, application, expressNo);
    else waitForBuyer(world, application, returnAgreed);
    return;
  }
  setStatus(application, kind === 'refund' ? refunding : returnAsked);
  scheduleUnlessChanged(world, application, REVIEW_TIME, () => decide(world, application));
};

export const resubmit = (world: World, application: LegacyApplication): void => {
  // `isSecondTry` makes `refusalOf` return an empty string, so the new attempt can't be refused by
  // `decide`.
  Object.assign(application, { isSecondTry: true, refusal: '' });
  submit(world, application);
};

/** Splits some pieces of a line off into a line of their own. */
const partOf = (world: World, order: LegacyOrder, line: LegacyLine, amount: number): LegacyLine => {
  // A whole line is used as it is and keeps its id. For 2 of 5 pieces, the old line keeps 3 and a
  // copy with 2, a new id and the same status follows directly after it.
  if (amount === line.amount) return line;
  const part = { ...line, id: nextLegacyId(world), amount };
  line.amount -= amount;
  order.lines.splice(order.lines.indexOf(line) + 1, 0, part);
  return part;
};

export interface LegacyRequest extends Pick<LegacyApplication, 'kind' | 'order' | 'expressNo'> {
  shares: { line: LegacyLine; amount: number }[];
  reasons: LegacyReasons;
}

const check = ({ kind, order, shares }: LegacyRequest): void => {
  if (shares.length === 0) refuse('请选择商品');
  // Goods that haven't left can only be refunded, and goods on their way can only be returned.
  if (order.status !== (kind === 'refund' ? 'WAIT_SEND' : 'SENDING')) refuse('订单状态已变化，请刷新后重试');
  if (shares.some(({ line }) => isInAfterSale(line))) refuse('商品已在售后处理中，请勿重复提交');
  // Also turns away fractions and `NaN`, which would otherwise end up in the amounts of split
  // lines.
  if (shares.some(({ line, amount }) => !(Number.isInteger(amount) && amount > 0 && amount <= line.amount)))
    refuse('申请数量超出可退数量');
};

/** The open application that contains a line. */
const runningWith = (world: World, { buyer }: LegacyOrder, line: LegacyLine): LegacyApplication | undefined =>
  legacyApplicationsOf(world, buyer).find(
    ({ status, lines }) => status !== WITHDRAWN && lines.some((entry) => entry.line === line),
  );

/** Creates an application without scheduling its next step. An earlier refused one is closed first. */
const open = (world: World, { shares, reasons, ...request }: LegacyRequest): LegacyApplication => {
  // Several requested lines can belong to the same refused application. The set makes sure that it
  // is withdrawn once.
  const refused = new Set(shares.flatMap(({ line }) => runningWith(world, request.order, line) ?? []));
  // Has to happen before the lines are read below. Otherwise `before` would hold the refused
  // status, and a later withdrawal would restore that instead of, say, `toFetch`.
  refused.forEach(withdraw);
  const application: LegacyApplication = {
    ...request,
    ...reasons,
    id: nextLegacyId(world),
    lines: shares.map(({ line, amount }) => ({
      line: partOf(world, request.order, line, amount),
      before: line.status,
    })),
    status: 0,
    refusal: '',
    isSecondTry: refused.size > 0,
    sent: 0,
    until: 0,
    version: 0,
  };
  // Added at the front because lookups by line take the first match, which must be the latest
  // application.
  legacyApplicationsOf(world, request.order.buyer).unshift(application);
  return application;
};

export const apply = (world: World, request: LegacyRequest): LegacyApplication => {
  // Comes before `open`, which already splits lines and withdraws refused applications.
  check(request);
  const application = open(world, request);
  submit(world, application);
  return application;
};

const nothingSaid: LegacyReasons = { reason: '', mark: '', vouchers: [] };
const otherSize: LegacyReasons = { reason: '尺码不合适', mark: '客户换码，吊牌完好', vouchers: [] };

/**
 * `order` is an index into the buyer's orders and `line` an index into that order's lines; neither
 * is an id.
 */
type Story = [order: number, line: number, tell: (world: World, application: LegacyApplication) => void];

/** The initial refunds and returns, by the index of their lines. They don't change until the buyer acts. */
const stories: readonly Story[] = [
  [6, 0, (world, one) => turnDown(world, one, '档口已备货，请与代发沟通后重新提交')],
  [7, 0, (_world, one) => setStatus(one, refunding)],
  [8, 0, (_world, one) => setStatus(one, returnAsked)],
  [8, 1, (world, one) => waitForBuyer(world, one, returnAgreed)],
  [8, 2, (world, one) => turnDown(world, one, '吊牌已拆，请补充说明后重新提交')],
  [
    9,
    0,
    (world, one) => {
      Object.assign(one, { expressNo: '7800412233', sent: world.clock.now() - 8 * 3600 });
      // Set directly instead of through `sendBack`, which would schedule a decision 20 seconds
      // later and so end this example of a parcel on its way.
      setStatus(one, returning);
    },
  ],
];

/** Once for each buyer. */
export const beginLegacyAfterSale = areaOf((world: World, buyer: Account): void => {
  if (buyer.scenario !== 'buyer-full') return;
  for (const [place, index, tell] of stories) {
    const order = legacyOrdersOf(world, buyer)[place];
    const line = order?.lines[index];
    if (!order || !line) continue;
    const kind = order.status === 'SENDING' ? 'return' : 'refund';
    const reasons = kind === 'return' ? otherSize : nothingSaid;
    // The whole amount is taken, so `partOf` splits nothing and the indexes 1 and 2 of order 8
    // still fit after its first story.
    const shares = [{ line, amount: line.amount }];
    tell(world, open(world, { kind, order, shares, reasons, expressNo: '' }));
  }
});
