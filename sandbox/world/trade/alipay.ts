import { later } from '../schedule';
import type { World } from '../World';
import { findTrade, isOpen, payTrade, type Trade } from './trades';

/** Simulates Alipay's servers: the order string that opens its app, and its notification to the platform. */

const LATE = 5;

export const alipayText = ({ record }: Trade): string =>
  new URLSearchParams({
    method: 'alipay.trade.app.pay',
    out_trade_no: record.id,
    subject: record.subject,
    total_amount: (record.money / 100).toFixed(2),
  }).toString();

/** The simulated result in Alipay: it notifies the platform at once, or later. */
export type AlipayAct = 'pay' | 'payLate';

/** Returns false if the trade can't be paid any more. */
export const playAlipay = (world: World, text: string, act: AlipayAct): boolean => {
  const trade = findTrade(world, new URLSearchParams(text).get('out_trade_no') ?? '');
  if (!trade || !isOpen(trade)) return false;
  if (act === 'payLate') later(world, LATE, () => payTrade(world, trade, 'alipay'));
  else payTrade(world, trade, 'alipay');
  return true;
};
