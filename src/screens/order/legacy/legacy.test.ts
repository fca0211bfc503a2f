import { expect, it } from 'vitest';
import type { LegacyOrder, LegacyRefundFee, LegacyRefundReturnDetail } from '@/framework/api/records/legacyOrder';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { legacyButtons } from './actions/legacyButtons';
import { toSelectableLines } from './choose/selectableLines';
import { piecesOf, refundable, returnable, type LegacyLine } from './legacyLines';
import { countdownText, parseCancelTime } from './parts/cancelTime';
import { sumOfApplication, sumOfChoice } from './parts/feeRows';
import { isReturnShouldAgree } from './return/isReturnShouldAgree';

const goods = (status: number, amount = 1) => ({ order_son_id: `g${status}`, status, amount }) as LegacyLine;
const extra = (type: 'gift' | 'wrap', status: number, amount = 1) =>
  ({ order_son_id: `${type}${status}`, type, status, amount, file_code: '' }) as LegacyLine;

const orderOf = (status: string, list: LegacyLine[], gift_or_wraps: LegacyLine[] = [], is_return_gift = false) =>
  ({ common_params: { order_id: '1', status, is_return_gift }, list, gift_or_wraps }) as LegacyOrder;

it.each([
  ['WAIT_USER_PAY', orderOf('WAIT_USER_PAY', [goods(0)]), '取消订单'],
  ['untouched goods', orderOf('WAIT_SEND', [goods(2)]), '退款 催货 联系代发'],
  ['a box that is left', orderOf('WAIT_SEND', [goods(14)], [extra('wrap', 6)]), '退款 联系代发'],
  ['a refused refund', orderOf('WAIT_SEND', [goods(15)]), '联系代发'],
  ['goods on their way', orderOf('SENDING', [goods(12)]), '退货 延迟收货 查看物流 确认收货'],
  ['gifts that may come back', orderOf('SENDING', [goods(22)], [extra('gift', 12)], true), '退货 查看物流'],
  ['gifts that may not', orderOf('SENDING', [goods(22)], [extra('gift', 12)]), '查看物流'],
  ['a refund of everything', orderOf('REFUND', [goods(14)]), ''],
  ['an unknown state', orderOf('NEW', [goods(2)]), ''],
])('an older order with %s has its buttons', (_what, order, buttons) => {
  expect(
    legacyButtons(order)
      .map(({ text }) => text)
      .join(' '),
  ).toBe(buttons);
});

it('allows another application after a refusal, and no return of boxes', () => {
  const order = orderOf('WAIT_SEND', [goods(2), goods(15), goods(14)], [extra('gift', 6), extra('wrap', 6)], true);
  const ids = (lines: LegacyLine[]) => lines.map(({ order_son_id }) => order_son_id);
  expect(ids(refundable(order))).toEqual(['g2', 'g15', 'gift6', 'wrap6']);
  expect(ids(returnable(order))).toEqual(['g2', 'g15', 'gift6']);
});

it('counts the pieces that it knows of', () => {
  expect(piecesOf([{ amount: 2 }, {}])).toBe(2);
});

it('lists the refund with the chosen pieces and the sums of the server', () => {
  const fee = (price: number) => ({ amount: 9, price });
  const item = { goods_fee: fee(150), gift_fee: fee(0), wrap_fee: fee(2), send_fee: fee(0), check_fee: fee(5) };
  const answer = { total: 157, item: { ...item, express_fee: fee(0), service_fee: fee(0) } } as LegacyRefundFee;
  expect(sumOfChoice(answer, [goods(2, 3), extra('wrap', 6)])).toEqual({
    rows: [
      { name: '宝贝总价', count: 3, money: 15000 },
      { name: '包装盒', count: 1, money: 200 },
      { name: '质检费', money: 500 },
    ],
    total: 15700,
  });
  const refund_info = { goods_total_amount: 150, check_fee: 5, total_price: 155 };
  const record = { list: [goods(14, 3)], gift_or_wrap: [], refund_info } as unknown as LegacyRefundReturnDetail;
  expect(sumOfApplication(record).rows.map(({ name, money }) => [name, money])).toEqual([
    ['宝贝总价', 15000],
    ['代发服务费+质检费', 500],
    ['运费', 0],
  ]);
});

it.each([
  [90_061, '1天1小时1分1秒'],
  [86_400, '1天'],
  [61, '1分1秒'],
  [59, '59秒'],
  [0, ''],
])('%i seconds are "%s"', (seconds, text) => {
  expect(countdownText(seconds)).toBe(text);
});

it.each([
  ['2024-03-01 00:00:00', Date.UTC(2024, 1, 29, 16) / 1000],
  ['', 0],
  [undefined, 0],
])('an application is cancelled at "%s" in China', (text, time) => {
  expect(parseCancelTime(text)).toBe(time);
});

it('allows no more pieces of a line than are left', () => {
  const line = goods(2, 1);
  expect(toSelectableLines([line], [{ line, isTicked: true, count: 3 }])[0]).toMatchObject({
    isTicked: true,
    count: 1,
  });
});

it('knows the teams and sites that must accept a return', () => {
  new Store({ state: { dictionary: {} } });
  Store.update(STATEKEYS.DICTIONARY, { return_need_apply: { site_ids: [42], daifa_team_ids: [7] } } as never);
  expect([isReturnShouldAgree(42, 1), isReturnShouldAgree(1, 7), isReturnShouldAgree(1, 1)]).toEqual([
    true,
    true,
    false,
  ]);
});
