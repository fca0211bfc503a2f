/*
 * Follows orders from placement to payment, delivery or closing in a simulated world. No test
 * waits in real time: wait moves the world's clock and then has the schedule do what has fallen
 * due. Amounts and stock are compared before and after a payment, so the tests depend on reading
 * the old values first.
 */
import { beforeEach, expect, it } from 'vitest';
import { orderRequest } from '../../../tests/sandbox/orderRequest';
import type { OrderCreateItem } from '@/framework/api/records/orderRequest';
import { ORDER_STATUS, PACKAGE_STATUS } from '@/framework/config/enums/orderStatus';
import { accountOfScenario, type Account } from '../accounts';
import { findSku } from '../goods/skuLines';
import { Refusal } from '../refuse';
import { catchUp } from '../schedule';
import { walletOf } from '../wallets';
import { createWorld, type World } from '../World';
import { paymentOf } from './amounts';
import { cancelOrder, openOrderTrade } from './payOrder';
import { placeOrder } from './placeOrder';
import { postageOf } from './teamOffers';
import { payTrade } from './trades';
import type { Order } from './Order';

/**
 * Replaced before each test. The helpers below read both variables when called, so they work only
 * inside a test, not in the table of it.each.
 */
let world: World;
let buyer: Account;

const requestFor = (change: Partial<OrderCreateItem> = {}): OrderCreateItem => ({
  ...orderRequest(world, buyer),
  ...change,
});

const place = (): Order => placeOrder(world, buyer, requestFor());

/**
 * Both calls are needed: the clock alone moves the time, and catchUp then runs the scheduled work.
 */
const wait = (seconds: number): void => {
  world.clock.advance(seconds);
  catchUp(world);
};

beforeEach(() => {
  world = createWorld();
  buyer = accountOfScenario(world, 'buyer-full') as Account;
});

it('takes what the order costs from the wallet once, moves the stock and tells it in the bills', () => {
  const order = place();
  const [request] = requestFor().detail;
  const piece = order.parcels[0]?.pieces[0]?.ware;
  const sku = piece?.kind === 'Goods' ? findSku(world, piece.goods, piece.color, piece.size) : undefined;
  // Copied before the payment, because sku is read again at the end to see the lowered stock. If
  // no sku was found, that last comparison fails rather than passing unnoticed.
  const { num = 0 } = sku ?? {};
  const before = walletOf(world, buyer).money;

  const trade = openOrderTrade(world, buyer, [order]);
  payTrade(world, trade, 'balance');
  // The trade is no longer open, so this call must not charge the wallet again.
  payTrade(world, trade, 'balance');

  const { money, bills } = walletOf(world, buyer);
  const pieces = order.parcels.flatMap((parcel) => parcel.pieces);
  const sum = pieces.reduce(
    (total, { price, discount, serviceFee, qcFee }) => total + price - discount + serviceFee + qcFee,
    0,
  );
  expect(paymentOf(order)).toBe(sum + postageOf(world, { id: requestFor().expressID }, '440000'));
  expect(before - money).toBe(paymentOf(order));
  // Holds only if the opening balance is itself among the bills.
  expect(bills.reduce((total, bill) => total + bill.money, 0)).toBe(money);
  expect(sku?.num).toBe(num - (request?.count ?? 0));
});

it('sends a paid order and ends it when nobody confirms it', () => {
  const order = place();
  payTrade(world, openOrderTrade(world, buyer, [order]), 'balance');
  // The team ships 40 seconds after payment, following its steps at 10 and 20; a shorter wait
  // would find the package unsent.
  wait(40);
  expect(order.parcels[0]).toMatchObject({
    status: PACKAGE_STATUS.shipped,
    expressNo: expect.stringMatching(/^7\d+$/),
  });
  // Receipt is due ten days after shipping, and the order ends with its last package.
  wait(10 * 86400);
  expect(order.status).toBe(ORDER_STATUS.success);
});

it('closes what nobody pays, and gives money back that comes too late', () => {
  const [late, cancelled] = [place(), place()];
  // One trade covers both orders, so the late payment below meets one that timed out and one that
  // was cancelled.
  const trade = openOrderTrade(world, buyer, [late, cancelled]);
  cancelOrder(cancelled);
  // Also shows that the timeout leaves the status of the cancelled order alone.
  wait(1800);
  expect([late.status, cancelled.status]).toEqual([ORDER_STATUS.timeoutCancel, ORDER_STATUS.activeCancel]);
  const before = walletOf(world, buyer).money;
  payTrade(world, trade, 'balance');
  expect(walletOf(world, buyer).money).toBe(before);
});

// Each case changes a single field of a request that is otherwise accepted, so the refusal comes
// from that field.
it.each([
  ['a team of another site', { serviceTeamID: 481 }],
  ['no courier', { expressID: 0 }],
  ['no goods', { detail: [] }],
])('refuses an order with %s', (_case, change) => {
  expect(() => placeOrder(world, buyer, requestFor(change))).toThrow(Refusal);
});
