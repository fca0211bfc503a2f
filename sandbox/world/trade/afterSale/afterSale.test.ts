/*
 * Plays refunds, returns and additional postage through in a simulated world, from the request to
 * the money in the wallet. Every test starts with a new world and one order paid from the balance,
 * then moves the clock with wait so that the team's scheduled steps run. Results are read from the
 * balance and from the status of the parcel or application.
 */
import { beforeEach, expect, it } from 'vitest';
import { PACKAGE_GOOD_STATUS, PACKAGE_STATUS, RETURN_APPLY_STATUS } from '@/framework/config/enums/orderStatus';
import { orderRequest } from '../../../../tests/sandbox/orderRequest';
import { accountOfScenario, type Account } from '../../accounts';
import { Refusal } from '../../refuse';
import { catchUp } from '../../schedule';
import { walletOf } from '../../wallets';
import { createWorld, type World } from '../../World';
import { paymentOf } from '../amounts';
import type { Order, Parcel } from '../Order';
import { ordersOf } from '../orderBook';
import { openOrderTrade } from '../payOrder';
import { placeOrder } from '../placeOrder';
import { payTrade, reportTrade, type Trade } from '../trades';
import { openDemandTrade } from './demands';
import { applyRefund, paidFor, cancelRefundOf } from './refunds';
import { openReturnFeeTrade } from './returnFees';
import { applyReturn } from './returns';
import { cancelReturn, cancelReturnPieces, setReturnExpress } from './returnSteps';

let world: World;
let buyer: Account;
let order: Order;
let parcel: Parcel;

const balance = (): number => walletOf(world, buyer).money;
/**
 * catchUp has to follow the advance, so that the steps which have become due are carried out.
 */
const wait = (seconds: number): void => {
  world.clock.advance(seconds);
  catchUp(world);
};
const words = { reason: '多拍/拍错', description: '' };

beforeEach(() => {
  world = createWorld();
  buyer = accountOfScenario(world, 'buyer-full') as Account;
  order = placeOrder(world, buyer, orderRequest(world, buyer));
  parcel = order.parcels[0] as Parcel;
  payTrade(world, openOrderTrade(world, buyer, [order]), 'balance');
});

it('pays back what was refunded, once, and sends the rest', () => {
  const before = balance();
  const [first, ...others] = parcel.pieces;
  const pieces = parcel.pieces.slice(0, 1);
  const request = { order, parcel, pieces, ...words };
  applyRefund(world, request);
  // The first request has already changed the piece's applyStatus, so the same piece is refused.
  expect(() => applyRefund(world, request)).toThrow(Refusal);
  // The review takes 15 seconds. The piece had not been collected yet, so no time for taking it
  // back is added.
  wait(15);
  expect(balance() - before).toBe(first && paidFor(first));
  wait(60);
  expect(parcel.status).toBe(PACKAGE_STATUS.shipped);
  expect(others.every(({ status }) => status === PACKAGE_GOOD_STATUS.shipped)).toBe(true);
});

it('gives everything back, postage too, where nothing is left to send', () => {
  const before = balance();
  applyRefund(world, { order, parcel, pieces: parcel.pieces, ...words });
  wait(15);
  // Once all pieces are refunded, postage and video fee are added, which makes up the whole
  // payment.
  expect(balance() - before).toBe(paymentOf(order));
  expect(parcel.status).toBe(PACKAGE_STATUS.close);
});

it('sends pieces that were taken out of a refund again', () => {
  const refund = applyRefund(world, { order, parcel, pieces: parcel.pieces.slice(0, 2), ...words });
  // Read after the application, which moves no money by itself.
  const before = balance();
  // All ids of the parcel are passed, but only pieces in the refund are affected. With none left
  // in it, the refund closes and the parcel continues.
  cancelRefundOf(
    world,
    refund,
    parcel.pieces.map(({ id }) => id),
  );
  wait(60);
  expect([balance(), parcel.status]).toEqual([before, PACKAGE_STATUS.shipped]);
});

/** As the app does. */
const payAndReport = (trade: Trade): void => {
  // Two separate steps: the bills are booked on payment, but a return fee counts as paid, and its
  // review is scheduled, only on the report.
  payTrade(world, trade, 'balance');
  reportTrade(trade);
};

it('takes goods back for a fee and returns their price, and the fee of those that were kept', () => {
  wait(40);
  const pieces = parcel.pieces.slice(0, 2);
  const record = applyReturn(world, { order, parcel, pieces, ...words, hasVideo: false });
  const before = balance();
  payAndReport(openReturnFeeTrade(world, buyer, record));
  wait(10);
  // Two pieces at 200 fen each make 400. The review accepts the return 10 seconds after the
  // report.
  expect([before - balance(), record.status]).toEqual([400, RETURN_APPLY_STATUS.applyAccepted]);
  cancelReturnPieces(record, [record.entries[1]?.id ?? '']);
  setReturnExpress(world, record, 'SF123');
  // The first wait lets the team take the goods back, the second completes the return.
  wait(10);
  wait(10);
  const [kept] = pieces;
  expect(record.status).toBe(RETURN_APPLY_STATUS.applyCompleted);
  // Of the 400 fen paid, 200 came back for the withdrawn piece, hence -200. The returned piece
  // adds its price less its discount.
  expect(balance() - before).toBe(-200 + (kept ? kept.price - kept.discount : NaN));
  expect(parcel.status).toBe(PACKAGE_STATUS.shipped);
});

it('gives the fee back with a return that the buyer gives up or forgets', () => {
  wait(40);
  const before = balance();
  const open = (place: number) => {
    const pieces = parcel.pieces.slice(place, place + 1);
    const record = applyReturn(world, { order, parcel, pieces, ...words, hasVideo: false });
    payAndReport(openReturnFeeTrade(world, buyer, record));
    return record;
  };
  // Cancelled before its review but with the fee paid, so the 200 fen come back at once.
  cancelReturn(world, open(0));
  const forgotten = open(1);
  // The review accepts the return here, which starts the buyer's week; the next wait lets that
  // week run out.
  wait(10);
  wait(7 * 86400);
  expect([forgotten.status, balance()]).toEqual([RETURN_APPLY_STATUS.applyCancel, before]);
});

it('begins with orders in every state, and with a wallet that is the sum of its bills', () => {
  const before = balance();
  const { money, bills } = walletOf(world, buyer);
  expect([money, bills.reduce((sum, bill) => sum + bill.money, 0)]).toEqual([before, before]);
  const states = new Set(ordersOf(world, buyer).flatMap(({ parcels }) => parcels.map(({ status }) => status)));
  // Closed is the one package status that the starting orders do not show.
  expect([...states].toSorted((one, other) => one - other)).toEqual(
    Object.values(PACKAGE_STATUS)
      .filter((status) => status !== PACKAGE_STATUS.close)
      .toSorted((one, other) => one - other),
  );
  const owing = ordersOf(world, buyer)
    .flatMap(({ parcels }) => parcels)
    .find(({ demand }) => demand?.status === 2);
  const trade = openDemandTrade(world, buyer, owing?.demand?.id ?? '');
  if (trade) payAndReport(trade);
  // The demand of 650 fen leaves the balance, and the report sets the parcel to paid without any
  // waiting.
  expect([balance(), owing?.status]).toEqual([before - 650, PACKAGE_STATUS.paid]);
});
