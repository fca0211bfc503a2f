import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { accountOfScenario, type Account } from '@/sandbox/world/accounts';
import { addFault, clearFaults } from '@/sandbox/world/faults';
import { catchUp } from '@/sandbox/world/schedule';
import { teamsFor } from '@/sandbox/world/teams';
import type { Order } from '@/sandbox/world/trade/Order';
import { placeOrder } from '@/sandbox/world/trade/placeOrder';
import { transfersOf } from '@/sandbox/world/trade/transfers';
import { orderRequest } from '@/tests/sandbox/orderRequest';
import { clock } from '@/tests/clock';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { watchFailures } from '@/tests/sandbox/watchFailures';
import { Root } from '@/components/overlay/Root';
import { apiMap } from '@/framework/api/apiMap';
import { checkChargeOfflineStatus } from './checkChargeOfflineStatus';
import { remarkCodeFor } from './paymentMethods';
import { showPaymentMethodSelector } from './showPaymentMethodSelector';

const sandbox = startSandbox();
clock.hurry();
const failures = watchFailures();

let buyer: Account;
let order: Order;

beforeEach(() => {
  const { world } = sandbox;
  signInAs(sandbox, 'buyer-full');
  buyer = accountOfScenario(world, 'buyer-full') as Account;
  const wish = orderRequest(world, buyer);
  const team = teamsFor(world, 42, []).find(({ record }) => record.tag === '3');
  order = placeOrder(world, buyer, { ...wish, type: 6, serviceTeamID: team?.record.id ?? 0 });
  render(<Root />);
});

const statuses = () => transfersOf(sandbox.world, buyer).map(({ status }) => status);
const tap = async (name: string) => fireEvent.click(await screen.findByText(name));

const pay = (onClose = vi.fn()) => {
  void showPaymentMethodSelector({ orderId: order.id, amount: 12345, createTime: order.createTime, onClose });
  return onClose;
};

it.each([
  ['before the platform heard of it', { on: 'createbyoffline', status: 502 }, 2],
  ['after the platform had made a charge of it', { on: 'createbyoffline', isCutOff: true }, 2],
  ['after the platform had taken it', { on: 'charge.pay', isCutOff: true }, 1],
])(
  'reports one transfer, although the first report got lost %s, and the order is paid',
  async (_when, fault, tries) => {
    clock.stayAwake();
    addFault(sandbox.world, { times: 1, ...fault });
    const closed = pay();
    await screen.findByText('¥123.45');
    for (let failed = 1; failed < tries; failed += 1) {
      await tap('我已完成转账');
      await waitFor(() => expect(failures).toHaveBeenCalledTimes(failed));
      expect(closed).not.toHaveBeenCalled();
    }
    await tap('我已完成转账');
    await waitFor(() => expect(closed).toHaveBeenCalledOnce());
    expect(failures).toHaveBeenCalledTimes(tries - 1);
    expect(statuses().filter((status) => status === 5)).toHaveLength(1);
    sandbox.world.clock.advance(20);
    catchUp(sandbox.world);
    expect(order.status).toBe(2);
  },
);

it('lets nobody pay again whose money is on its way, unless it isn’t', async () => {
  const next = vi.fn();
  const again = () => checkChargeOfflineStatus({ orderId: order.id, onContinue: next });
  await again();
  expect(next).toHaveBeenCalledOnce();

  pay();
  await tap('我已完成转账');
  await waitFor(() => expect(statuses()).toEqual([5]));
  await again();
  await tap('重新支付');
  await waitFor(() => expect(next).toHaveBeenCalledTimes(2));
  expect(statuses()).toEqual([3]);

  pay();
  await tap('我已完成转账');
  await waitFor(() => expect(statuses()).toEqual([5, 3]));
  sandbox.world.clock.advance(20);
  await again();
  await screen.findByText('您的转账财务已核实，订单将自动完成支付。');
  expect(next).toHaveBeenCalledTimes(2);
});

it('reports the way of payment that is chosen in the end', async () => {
  pay();
  addFault(sandbox.world, { on: 'charge.pay', code: 90000, msg: '系统繁忙', times: 1 });
  await tap('我已完成转账');
  await waitFor(() => expect(failures).toHaveBeenCalledWith('系统繁忙'));
  fireEvent.click(screen.getByRole('checkbox', { name: '微信收款' }));
  await tap('我已完成转账');
  await waitFor(() => expect(statuses()).toContain(5));
  const reported = transfersOf(sandbox.world, buyer).filter(({ status }) => status === 5);
  expect(reported).toMatchObject([{ given: { inName: '自提-微信收款' } }]);
});

it('says that a transfer was reported in another way, when its answer was lost', async () => {
  const closed = pay();
  addFault(sandbox.world, { on: 'charge.pay', isCutOff: true, times: 1 });
  addFault(sandbox.world, { on: 'charge.list', status: 502 });
  await tap('我已完成转账');
  await waitFor(() => expect(failures).toHaveBeenCalledOnce());
  clearFaults(sandbox.world);
  fireEvent.click(screen.getByRole('checkbox', { name: '微信收款' }));
  for (const tries of [2, 3]) {
    await tap('我已完成转账');
    await waitFor(() => expect(failures).toHaveBeenCalledTimes(tries));
    expect(failures).toHaveBeenLastCalledWith(expect.stringMatching(/已提交过，以当时选的收款方式为准/));
  }
  expect([statuses(), closed.mock.calls]).toEqual([[5], []]);
});

it.each([
  ['the report can’t be withdrawn', { on: 'charge', code: 90000, msg: '财务已核实' }, '财务已核实'],
  ['the order can’t be read', undefined, '系统繁忙'],
])('says why nobody can pay again when %s', async (_why, fault, words) => {
  pay();
  await tap('我已完成转账');
  await waitFor(() => expect(statuses()).toEqual([5]));
  const next = () => Promise.reject(new Error('系统繁忙'));
  await checkChargeOfflineStatus({ orderId: order.id, onContinue: next });
  if (fault) addFault(sandbox.world, fault);
  await tap('重新支付');
  await waitFor(() => expect(failures).toHaveBeenCalledWith(words));
});

it('marks an order’s transfers always with the same six digits', () => {
  expect(remarkCodeFor(1700000089)).toBe('000089');
  expect(remarkCodeFor()).toMatch(/^[1-9]\d{5}$/);
});

it('lets nobody pay again for whom one of two transfers has arrived', async () => {
  const items = [2, 5].map((status) => ({ id: String(status), status }));
  sandbox.answer(apiMap.payext.getChargeList, () => ({ items, total: 2 }) as never);
  await checkChargeOfflineStatus({ orderId: order.id, onContinue: vi.fn() });
  await screen.findByText('您的转账财务已核实，订单将自动完成支付。');
});
