import type { ChargeRecord, OfflineChargeRecord } from '@/framework/api/records/wallet';
import type { Account } from '../accounts';
import { later } from '../schedule';
import { area, type World } from '../World';
import { isUnpaid, openOrderTrade } from './payOrder';
import { savedOrders } from './savedOrders';
import { payTrade } from './trades';

/** A bank transfer that a buyer reports for a pick-up order. The platform checks whether it has arrived. */
export interface Transfer extends ChargeRecord {
  buyer: Account;
  given: OfflineChargeRecord;
}

const STATUS = { begun: 1, verified: 2, withdrawn: 3, waiting: 5 } as const;
const FIRST_ID = 80000001;
/** Seconds until the transfer is checked. */
const VERIFYING = 20;

const transfers = area((): Transfer[] => []);

export const transfersOf = (world: World, buyer: Account): Transfer[] =>
  transfers(world).filter((transfer) => transfer.buyer === buyer);

export const findTransfer = (world: World, buyer: Account, id: string | undefined): Transfer | undefined =>
  transfersOf(world, buyer).find((transfer) => transfer.id === String(id));

export const beginTransfer = (world: World, buyer: Account, given: OfflineChargeRecord): Transfer => {
  const id = String(FIRST_ID + transfers(world).length);
  const transfer: Transfer = { id, buyer, given, status: STATUS.begun, outAccount: String(given.outAccount) };
  transfers(world).unshift(transfer);
  return transfer;
};

const verify = (world: World, transfer: Transfer): void => {
  if (transfer.status !== STATUS.waiting) return;
  transfer.status = STATUS.verified;
  const { buyer, outAccount } = transfer;
  const order = savedOrders(world).find((one) => one.buyer === buyer && one.id === outAccount);
  if (!order || !isUnpaid(order)) return;
  const trade = openOrderTrade(world, buyer, [order]);
  payTrade(world, trade, transfer.given.inName.includes('微信') ? 'weixin' : 'alipay');
};

/** Reports a transfer. Reported twice, it is still one transfer. */
export const reportTransfer = (world: World, transfer: Transfer): void => {
  if (transfer.status !== STATUS.begun) return;
  transfer.status = STATUS.waiting;
  later(world, VERIFYING, () => verify(world, transfer));
};

/** Returns false if it is too late. */
export const withdrawTransfer = (transfer: Transfer): boolean => {
  if (transfer.status !== STATUS.waiting) return transfer.status === STATUS.withdrawn;
  transfer.status = STATUS.withdrawn;
  return true;
};

/** The accounts that buyers transfer to. */
export const checkoutCounters = [
  { channelName: '支付宝收款', account: 'pickup@tavo.example', qrCode: '/pictures/marks/支付宝收款码/1677FF.jpg' },
  { channelName: '微信收款', account: 'tavo_pickup', qrCode: '/pictures/marks/微信收款码/0B7A53.jpg' },
];
