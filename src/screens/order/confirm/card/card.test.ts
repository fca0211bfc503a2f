import { beforeEach, expect, it } from 'vitest';
import type { ConfirmGoods } from '@/framework/api/records/cart';
import type { OrderFee } from '@/framework/api/records/order';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { noReturnText } from '../orderNotices';
import { discountOf } from '../plan/stallDiscounts';
import { goodsFees } from './goodsFees';
import { countNonRefundable, returnRateOf, returnTermOf } from './returnTerms';

beforeEach(() => {
  new Store({ state: { application: {} } });
  Store.update(STATEKEYS.APP_FECONFIG, { siteShowReturnRate: [42] });
});

const due = (money: number, original = money) => ({ original, discount: money });
const fee: OrderFee = {
  siteID: 42,
  goodsTotal: due(10000),
  qcFee: due(100, 150),
  daifaServiceFee: due(300, 400),
  videoFee: due(0),
  total: due(9900, 10550),
};

it('shows fees and savings so that they come to the sum', () => {
  const block = goodsFees(fee, 250);
  expect(block).toEqual({ amount: 10000, daifaFee: 400, daifaFreeTitle: '质检和服务', videoFee: 0, discount: 750 });
  expect(block.amount + block.daifaFee + block.videoFee - block.discount).toBe(9900 - 250);
});

it.each<[string, Partial<OrderFee>, boolean]>([
  ['质检费', {}, true],
  ['服务费', { qcFee: due(0) }, false],
  ['', { qcFee: due(0) }, true],
])('calls the fees “%s”', (title, change, isInPostage) => {
  expect(goodsFees({ ...fee, ...change }, 0, isInPostage).daifaFreeTitle).toBe(title);
});

const line = (shopID: number, given: Partial<ConfirmGoods> = {}) =>
  ({ shopID, siteID: 42, count: 1, tags: '', ...given }) as ConfirmGoods;
const rates = new Map([
  [1, 10],
  [2, 20],
  [3, 10],
]);

it('has the cart’s discount, also with fractions of a fen', () => {
  expect(discountOf([line(1, { count: 8 }), line(2, { count: 3 })], { 1: 0.125, 2: '0.1' })).toBe(130);
  // In binary three times this is less than 3.015.
  expect(discountOf([line(1, { count: 3 })], { 1: 1.005 })).toBe(302);
});

it.each([
  [[line(1), line(2), line(9)], '接受10~20%退货率'],
  [[line(1), line(3)], '接受10%退货率'],
  [[line(1, { siteID: 48 })], ''],
  [[line(9)], ''],
  [[line(1, { serviceNum: ['7'] })], ''],
  [[line(1), line(2, { serviceNum: ['6'] })], '接受10%退货率'],
])('says how much is taken back (%#)', (lines, text) => expect(returnRateOf(lines, rates)).toBe(text));

it('knows what can’t be given back', () => {
  expect(returnTermOf(line(1, { serviceNum: ['1', '6'] }), rates)).toBe('不退不换');
  expect(returnTermOf(line(1, { serviceNum: ['7'] }), rates)).toBe('不退只换');
  expect(countNonRefundable([line(1, { count: 2 }), line(1, { tags: '6' }), line(1, { tags: '1,6', count: 4 })])).toBe(
    5,
  );
  const stalls = ['沐朵', '星菲', '沐朵'].map((shopName) => line(1, { shopName, serviceNum: ['7'] }));
  expect(noReturnText([...stalls, line(2, { shopName: '茉禾', serviceNum: ['17'] })])).toBe(
    '不退只换的档口：沐朵、星菲。',
  );
});
