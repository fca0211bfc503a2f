import { expect, it } from 'vitest';
import type { WithdrawRule } from '@/framework/api/records/wallet';
import { readAmount } from './amount';

const rule: WithdrawRule = {
  id: '1',
  withdrawAccountType: '支付宝',
  minMoney: 1000,
  maxMoney: 50000000,
  feePercent: 0.6,
  feeCap: 2500,
};
const ALL = 1234567;

it.each([
  ['0.29', { text: '0.29', fen: 29, error: '金额已低于限制(最少¥10.00)' }],
  ['1000', { text: '1000', fen: 100000, fee: 600 }],
  ['10000.', { text: '10000.', fen: 1000000, fee: 2500 }],
  ['99999', { text: '12345.67', fen: ALL, fee: 2500 }],
  ['', { text: '', fen: 0 }],
  ['12.345', undefined],
  ['1.2.3', undefined],
  ['一百', undefined],
])('reads "%s"', (typed, amount) => {
  expect(readAmount(typed, ALL, rule)).toEqual(amount);
});

it('has no fee without a rule, and nothing to give without a balance', () => {
  expect(readAmount('20', ALL)).toEqual({ text: '20', fen: 2000 });
  expect(readAmount('20', 0, rule)).toEqual({ text: '20', fen: 0, error: '当前余额不足' });
  expect(readAmount('600', 100000, { ...rule, maxMoney: 50000 })?.error).toBe('金额已超过限制(最多¥500.00)');
});
