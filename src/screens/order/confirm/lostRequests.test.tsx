import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { accountOfScenario, type Account } from '@/sandbox/world/accounts';
import { cartOf, addToCart } from '@/sandbox/world/cart';
import { addFault, type Fault } from '@/sandbox/world/faults';
import { findSku } from '@/sandbox/world/goods/skuLines';
import { paymentOf } from '@/sandbox/world/trade/amounts';
import { ordersOf } from '@/sandbox/world/trade/orderBook';
import { findTrade, payTrade } from '@/sandbox/world/trade/trades';
import { walletOf } from '@/sandbox/world/wallets';
import { clock } from '@/tests/clock';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { watchFailures } from '@/tests/sandbox/watchFailures';
import { Root } from '@/components/overlay/Root';
import { responseCache } from '@/framework/api/exchange/responseCache';
import { Navigator } from '@/framework/navigation/Navigator';
import { delayPromise } from '@/utils/common/delayPromise';
import OrderConfirmScreen from './OrderConfirmScreen';
import { beginBuying, orderableLines } from '@/tests/sandbox/buying';

const sandbox = startSandbox();
clock.hurry();
watchFailures();

beforeEach(() => beginBuying(sandbox));

const buyer = (): Account => accountOfScenario(sandbox.world, 'buyer-full') as Account;

/** What a buyer who wants the goods presses next. */
const pressOn = (): void => {
  const words = ['知道了', '查询结果', '重新付款', '重新计算', '确认支付'];
  const button = words.map((name) => screen.queryByText(name)).find(Boolean);
  if (button) fireEvent.click(button);
};

/** Orders the same goods of two sites, be it again, and pays for them; something goes wrong on the way, once. */
const order = async (fault?: Fault) => {
  const { world } = sandbox;
  const { entries } = orderableLines(world, buyer());
  const skus = entries.map(({ goods, color, size }) => findSku(world, goods, color, size));
  for (const sku of skus) if (sku) sku.num = 100;
  const [money, earlier] = [walletOf(world, buyer()).money, ordersOf(world, buyer())];
  responseCache.clear();
  if (fault) addFault(world, fault);

  const replace = vi.spyOn(Navigator, 'replace').mockReset().mockReturnValue();
  const { lines: goods } = orderableLines(world, buyer());
  render(
    <>
      <OrderConfirmScreen route={{ key: 'order', name: '', params: { goods } }} />
      <Root />
    </>,
  );
  fireEvent.click(await screen.findByRole('checkbox', { name: '阅读并同意协议' }));
  for (let presses = 0; replace.mock.calls.length === 0 && presses < 500; presses += 1) {
    act(pressOn);
    await act(() => delayPromise(100));
  }
  const [route, params] = replace.mock.calls[0] ?? [];
  expect(route).toBe('ROUTES_PAYMENT_CENTER_ENTRY');
  const trade = findTrade(world, (params as { tradeId: string }).tradeId);
  const shown = screen.getByRole('status').textContent;
  if (trade) payTrade(world, trade, 'balance');
  cleanup();

  const orders = ordersOf(world, buyer()).filter((one) => !earlier.includes(one));
  const inCart = cartOf(world, buyer());
  const result = {
    sites: orders.map(({ zdid }) => zdid).toSorted((one, other) => one - other),
    leftInCart: inCart.filter(({ id }) => entries.some((entry) => entry.id === id)).length,
    isSumRight: shown === `合计:¥${((trade?.record.money ?? 0) / 100).toFixed(2)}`,
    isPaid: money - walletOf(world, buyer()).money === orders.reduce((sum, one) => sum + paymentOf(one), 0),
    isStockMoved: skus.every((sku, index) => sku?.num === 100 - (entries[index]?.count ?? 0)),
  };
  for (const entry of entries.toReversed()) addToCart(world, buyer(), entry);
  return result;
};

const once = { sites: [42, 52], leftInCart: 0, isSumRight: true, isPaid: true, isStockMoved: true };

// Dozens of whole orders: a busy machine needs minutes for them.
it('places one order for each site, whichever request is lost, before or after the platform has taken it', async () => {
  expect(await order()).toEqual(once);
  const road = [...new Set(sandbox.calls)].filter((call) => call.startsWith('Tavo.'));
  expect(road).toContain('Tavo.agencyorder.order.add');
  for (const on of road) {
    for (const fault of [{ status: 502 }, { isCutOff: true }]) {
      expect({ on, fault, ...(await order({ on, times: 1, ...fault })) }).toEqual({ on, fault, ...once });
    }
  }
}, 300_000);
