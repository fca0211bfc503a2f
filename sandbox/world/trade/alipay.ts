import { later } from '../schedule';
import type { World } from '../World';
import { findTrade, isOpen, payTrade, type Trade } from './trades';

/** Alipay's servers: what the phone opens their app with, and what they tell the platform. */

const LATE = 5;

export const alipayText = ({ record }: Trade): string =>
  new URLSearchParams({
    method: 'alipay.trade.app.pay',
    out_trade_no: record.id,
    subject: record.subject,
    total_amount: (record.money / 100).toFixed(2),
  }).toString();

/** How the person at the phone plays Alipay: it pays at once, or lets the platform wait for it. */
export type AlipayAct = 'pay' | 'payLate';

/** False for what can't be paid any more. */
export const playAlipay = (world: World, text: string, act: AlipayAct): boolean => {
  const trade = findTrade(world, new URLSearchParams(text).get('out_trade_no') ?? '');
  if (!trade || !isOpen(trade)) return false;
  if (act === 'payLate') later(world, LATE, () => payTrade(world, trade, 'alipay'));
  else payTrade(world, trade, 'alipay');
  return true;
};
