import {
  lineStatus,
  type CountedFee,
  type LegacyApplication,
  type LegacyFees,
  type LegacyLine,
  type LegacyOrder,
} from './LegacyOrder';

/** Some pieces of a line; `before` is where the line stood before anything came back. */
export interface Share {
  line: LegacyLine;
  amount: number;
  before: number;
}

const { toFetch, fetching, outOfStock, sent, received, refunded } = lineStatus;
const unfetched: readonly number[] = [toFetch, fetching, outOfStock];
const shipped: readonly number[] = [sent, received];

const countOf = (shares: readonly Share[], kind: LegacyLine['ware']['kind']): CountedFee => {
  const counted = shares.filter(({ line }) => line.ware.kind === kind);
  return {
    amount: counted.reduce((sum, { amount }) => sum + amount, 0),
    price: counted.reduce((sum, { amount, line }) => sum + amount * line.price, 0),
  };
};

/**
 * The refund, calculated in one place for the preview, the application and the payment. Quality checks are refunded
 * with their goods, the team's service only if it has fetched nothing, and the postage with the last piece of an order
 * that was never sent.
 */
export const legacyFees = (order: LegacyOrder, shares: readonly Share[]): LegacyFees => {
  const [goods, gift, wrap] = (['goods', 'gift', 'wrap'] as const).map((kind) => countOf(shares, kind)) as [
    CountedFee,
    CountedFee,
    CountedFee,
  ];
  const unserved = countOf(
    shares.filter(({ before }) => unfetched.includes(before)),
    'goods',
  );
  const isRest = order.lines.every((line) => {
    const share = shares.find((one) => one.line === line);
    return line.status === refunded || (share?.amount === line.amount && !shipped.includes(share.before));
  });
  const service = unserved.amount * order.serviceFee;
  const check = goods.amount * order.checkFee;
  const express = isRest ? order.postage : 0;
  const total = goods.price + gift.price + wrap.price + service + check + express;
  return { goods, gift, wrap, service, check, express, total };
};

/** A completed refund no longer changes. */
export const feesOfApplication = ({ order, lines, paid }: LegacyApplication): LegacyFees =>
  paid ??
  legacyFees(
    order,
    lines.map(({ line, before }) => ({ line, before, amount: line.amount })),
  );

/** What an order costs as a whole. */
export const legacyTotals = ({ lines, serviceFee, checkFee, postage }: LegacyOrder) => {
  const goods = lines.filter(({ ware }) => ware.kind === 'goods').reduce((sum, { amount }) => sum + amount, 0);
  const wares = lines.reduce((sum, { amount, price }) => sum + amount * price, 0);
  const [service, check] = [goods * serviceFee, goods * checkFee];
  const amount = lines.reduce((sum, line) => sum + line.amount, 0);
  return { amount, service, check, total: wares + service + check + postage };
};
