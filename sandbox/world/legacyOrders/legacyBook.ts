/*
 * Keeps each buyer's older orders and applications and answers questions about them. The lists are
 * handed out themselves, not as copies: `legacyAfterSale` adds applications and split lines to
 * them in place, and later lookups here find those.
 */
import type { LegacyOrderStatus } from '@/framework/api/records/legacyOrder';
import type { Account } from '../accounts';
import { area, areaOf, type World } from '../World';
import { firstLegacyOrders } from './firstLegacyOrders';
import { lineStatus, WITHDRAWN, type LegacyApplication, type LegacyLine, type LegacyOrder } from './LegacyOrder';

const FIRST_ID = 7400001;

const ids = area(() => ({ next: FIRST_ID }));

/** Split lines and applications share one sequence of ids. */
export const nextLegacyId = (world: World): string => {
  // Raised before it is read, so the first id given out is 7400002.
  ids(world).next += 1;
  return String(ids(world).next);
};

const books = areaOf((world: World, buyer: Account) => ({
  orders: firstLegacyOrders(world, buyer),
  applications: [] as LegacyApplication[],
}));

/** The latest first. */
export const legacyOrdersOf = (world: World, buyer: Account): LegacyOrder[] => books(world, buyer).orders;

/**
 * A missing id becomes the text "undefined", which matches no order.
 */
export const findLegacyOrder = (world: World, buyer: Account, id: string | undefined): LegacyOrder | undefined =>
  legacyOrdersOf(world, buyer).find((order) => order.id === String(id));

export const findLegacyLine = (
  world: World,
  buyer: Account,
  id: string,
): { order: LegacyOrder; line: LegacyLine } | undefined => {
  for (const order of legacyOrdersOf(world, buyer)) {
    const line = order.lines.find((one) => one.id === String(id));
    if (line) return { order, line };
  }
  return undefined;
};

/** The latest first. */
export const legacyApplicationsOf = (world: World, buyer: Account): LegacyApplication[] =>
  books(world, buyer).applications;

/** The latest application that contains a line. */
export const applicationWith = (world: World, buyer: Account, lineId: string): LegacyApplication | undefined =>
  legacyApplicationsOf(world, buyer).find(({ lines }) => lines.some(({ line }) => line.id === String(lineId)));

/**
 * Refused and completed applications count as open too.
 */
export const isOpen = ({ status }: LegacyApplication): boolean => status !== WITHDRAWN;

const done: readonly number[] = [lineStatus.refunded, lineStatus.returned];
/**
 * The refused statuses are left out, so those lines can be applied for again. Completed ones are
 * included, which blocks a second refund.
 */
const onTheirWayBack: readonly number[] = [
  ...done,
  lineStatus.exchanging,
  lineStatus.refunding,
  lineStatus.returnAsked,
  lineStatus.returnAgreed,
  lineStatus.returning,
];

export const isInAfterSale = ({ status }: LegacyLine): boolean => onTheirWayBack.includes(status);

/** An order whose lines are all being refunded has the status "refund"; afterwards it is closed. */
export const legacyStatusOf = ({ status, lines }: LegacyOrder): LegacyOrderStatus => {
  if (status !== 'WAIT_SEND' && status !== 'SENDING') return status;
  // Tested first, since completed lines also pass the test below. Lines `refunded` and `refunding`
  // give "REFUND", two `refunded` ones "CLOSED", and one `toFetch` among them keeps the order's
  // own status.
  if (lines.every((line) => done.includes(line.status))) return 'CLOSED';
  return lines.every(isInAfterSale) ? 'REFUND' : status;
};
