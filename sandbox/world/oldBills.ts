/*
 * Makes up a fixed history of 46 bills for two buyer scenarios; accounts of other scenarios get an
 * empty list. The bills cycle through the five rows of `kinds`, and their amounts come from the
 * world's dice by index. Filter choices for kind and state are exported beside them, with values
 * that match `type` and `status`.
 */
import type { BillFilterDeprecate, BillItemDeprecate } from '@/framework/api/records/wallet';
import type { Account } from './accounts';
import { timeText } from './Clock';
import { areaOf, type World } from './World';

const DAY = 86400;
/** Days since the old service was closed. */
const CLOSED = 200;
const COUNT = 46;

export const oldBillKinds: BillFilterDeprecate[] = [
  { value: 'all', name: '全部' },
  { value: 'paid', name: '订单支付' },
  { value: 'charge', name: '充值' },
  { value: 'withdrawal', name: '提现' },
  { value: 'refund', name: '退款' },
];

export const oldBillStates: BillFilterDeprecate[] = [
  { value: 'all', name: '全部' },
  { value: 'done', name: '已完成' },
  { value: 'refused', name: '已驳回' },
];

const kinds = [
  { type: 'paid', title: '代发订单支付', sign: -1, mark: '余额支付' },
  { type: 'paid', title: '', sign: -1, mark: '余额支付' },
  { type: 'refund', title: '缺货退款', sign: 1, mark: '档口缺货' },
  { type: 'charge', title: '支付宝充值', sign: 1, mark: '' },
  { type: 'withdrawal', title: '提现到支付宝', sign: -1, mark: '预计1-3个工作日到账' },
] as const;

/** The bills of the old service, the latest first. Money is in yuan. */
export const oldBillsOf = areaOf((world: World, { scenario }: Account): (BillItemDeprecate & { status: string })[] => {
  if (scenario !== 'buyer-full' && scenario !== 'buyer-long') return [];
  return Array.from({ length: COUNT }, (_, index) => {
    const { type, title, sign, mark } = kinds[index % kinds.length] ?? kinds[0];
    const isOrder = type === 'paid' || type === 'refund';
    // Bills are four days apart, from 200 days ago at index 0 to 380 at index 45. Amounts are
    // drawn in cents, so 1200 to 68000 become 12 to 680 yuan. Refused are indexes 4, 19 and 34,
    // which are all withdrawals because 15 is a multiple of the five kinds.
    return {
      id: 900000 - index,
      type,
      title,
      order_id: isOrder ? `2${String(300000000 - index * 971)}` : '',
      how_many: (sign * world.dice.between(1200, 68000, 'old bill', index)) / 100,
      created_at: timeText(world.clock.now() - (CLOSED + index * 4) * DAY),
      mark,
      status: index % 15 === 4 ? 'refused' : 'done',
    };
  });
});
