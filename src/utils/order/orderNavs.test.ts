import { expect, it, vi } from 'vitest';
import { addFault } from '@/sandbox/world/faults';
import { accountOfScenario, type Account } from '@/sandbox/world/accounts';
import { expireSessions } from '@/sandbox/world/sessions';
import { ordersOf } from '@/sandbox/world/trade/orderBook';
import { cancelOrder, isUnpaid } from '@/sandbox/world/trade/payOrder';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Toast } from '@/components/overlay/Toast';
import { apiMap } from '@/framework/api/apiMap';
import { Navigator } from '@/framework/navigation/Navigator';
import { findPaymentObstacle } from './findPaymentObstacle';
import { getOrderCount, updateOrderCount, updateOrderNavs } from './orderNavs';

const sandbox = startSandbox();

it.each(['refuses a guest', 'answers a guest'])(
  'ends without a word when the login has ended and the platform %s',
  async (kind) => {
    const [to, info] = [vi.spyOn(Navigator, 'to').mockReturnValue(), vi.spyOn(Toast, 'info')];
    vi.spyOn(Navigator.stackNavigation, 'isReady').mockReturnValue(true);
    signInAs(sandbox, 'buyer-full');
    expireSessions(sandbox.world, false);
    if (kind === 'answers a guest') sandbox.answer(apiMap.orderv2.getOrderNavs, () => ({ items: [] }) as never);
    await updateOrderNavs();
    expect([to.mock.calls, info.mock.calls]).toEqual([[], []]);
  },
);

it('shows no order counts of the previous user', async () => {
  signInAs(sandbox, 'buyer-full');
  let answer: (() => void) | undefined;
  sandbox.answer(apiMap.orderv2.getOrderNavsCount, async () => {
    await new Promise<void>((resolve) => (answer = resolve));
    return { items: [{ name: 'unpaid', count: 7 }] } as never;
  });
  const counting = updateOrderCount({ isSilent: true });
  await vi.waitFor(() => expect(answer).toBeTruthy());
  signInAs(sandbox, 'buyer-long');
  answer?.();
  await counting;
  expect(getOrderCount('unpaid')).toBe(0);
});

it('counts again when an order turns out to be cancelled by another phone', async () => {
  signInAs(sandbox, 'buyer-full');
  await updateOrderCount();
  const count = getOrderCount('unpaid');
  const order = ordersOf(sandbox.world, accountOfScenario(sandbox.world, 'buyer-full') as Account).find(isUnpaid);
  if (order) cancelOrder(order);
  // In a market hall the first answer gets lost.
  addFault(sandbox.world, { on: 'nav.count', isCutOff: true, times: 1 });
  await findPaymentObstacle([order?.id ?? '']);
  await vi.waitFor(() => expect(getOrderCount('unpaid')).toBe(count - 1));
});
