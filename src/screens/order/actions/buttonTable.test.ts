import { beforeEach, expect, it } from 'vitest';
import { orderShape } from '@/sandbox/answers/shapes/order';
import { accountOfScenario, type Account } from '@/sandbox/world/accounts';
import { ordersOf } from '@/sandbox/world/trade/orderBook';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { getPackageStatusText } from '@/utils/order/packageTexts';
import { cardButtons, pageButtons, type OrderButton } from './buttonTable';

const sandbox = startSandbox();
const describe = (buttons: readonly OrderButton[]): string =>
  buttons.map(({ text, isMain }) => (isMain ? `[${text}]` : text)).join(' ');

/** Orders in every state, as their cards and pages show them. */
let shown: string[];

beforeEach(() => {
  Store.update(STATEKEYS.APP_FECONFIG, { express: {} });
  const buyer = accountOfScenario(sandbox.world, 'buyer-full') as Account;
  shown = ordersOf(sandbox.world, buyer)
    .map(orderShape)
    .flatMap((order) => {
      const pickUp = order.type === 6;
      const states = order.pkgs.map((pkg) => getPackageStatusText(pkg, pickUp)).join('+') || '无包裹';
      const pages =
        order.pkgs.length > 0
          ? order.pkgs.map((pkg) => describe(pageButtons(order, pkg)))
          : [describe(pageButtons(order))];
      return `${pickUp ? '自提' : ''}${states} | ${describe(cardButtons(order))} | ${pages.join(' + ')}`;
    });
});

it('shows exactly the buttons of each state', () => {
  // State | card | page; the main button stands in brackets.
  expect([...new Set(shown)]).toEqual([
    '待付款 | 订单详情 取消订单 [付款] | 取消订单 [付款]',
    '自提待付款 | 订单详情 取消订单 [付款] | 取消订单 [付款]',
    '待发货 | 订单详情 联系代发 | 联系代发 申请退款',
    '无包裹 | 订单详情 联系代发 | 联系代发',
    '退款 | 订单详情 联系代发 | 联系代发 申请退款',
    '退款 | 订单详情 联系代发 | 联系代发',
    '待发货 | 订单详情 联系代发 | 联系代发 申请退款 预支单号',
    '待付差价 | 订单详情 联系代发 申请退款 [付差价 ¥6.50] | 联系代发 申请退款 付差价 ¥6.50',
    '待付差价 | 订单详情 联系代发 申请退款 [付差价 ¥6.50] | 联系代发 申请退款 [付差价 ¥6.50]',
    '自提待提货 | 提货码 订单详情 联系代发 | 联系代发 申请退款',
    '已发货 | 订单详情 联系代发 查看物流 | 联系代发 申请退货 确认收货',
    '已发货+待发货 | 订单详情 联系代发 查看物流 | 联系代发 申请退货 确认收货 + 联系代发 申请退款',
    '退货退款 | 订单详情 联系代发 查看物流 | 联系代发 申请退货',
    '退货退款 | 订单详情 联系代发 查看物流 | 联系代发',
    '交易完成 | 订单详情 联系代发 查看物流 再来一单 | 联系代发 再来一单',
    '交易关闭 | 订单详情 再来一单 | 再来一单',
  ]);
});
