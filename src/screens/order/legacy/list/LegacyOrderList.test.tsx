import { render, screen, waitFor } from '@testing-library/react';
import { expect, it } from 'vitest';
import { accountOfScenario, type Account } from '@/sandbox/world/accounts';
import { legacyOrdersOf } from '@/sandbox/world/legacyOrders/legacyBook';
import { cancelLegacyOrder } from '@/sandbox/world/legacyOrders/legacySteps';
import { mockLayoutSize } from '@/tests/mockLayoutSize';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { PageVisible } from '@/components/tabs/PageVisible';
import { ApiClient } from '@/framework/api/ApiClient';
import { apiMap } from '@/framework/api/apiMap';
import { OrderLists } from '@/screens/order/mine/OrderLists';
import { LegacyOrderList } from './LegacyOrderList';
import { LegacyPages } from './LegacyPages';

const sandbox = startSandbox();
mockLayoutSize();

it('moves an order to its new tab, which reloads only when people open it', async () => {
  signInAs(sandbox, 'buyer-full');
  const lists = new OrderLists();
  const choice = { nav: 'CLOSED' };
  const list = (isInSight: boolean) => (
    <PageVisible value={isInSight}>
      <LegacyOrderList choice={choice} lists={lists} navs={[]} />
    </PageVisible>
  );
  const { rerender } = render(list(false));
  await screen.findByText(/^单号:/);
  const [order] = legacyOrdersOf(sandbox.world, accountOfScenario(sandbox.world, 'buyer-full') as Account);
  if (!order) throw new Error('No order');
  cancelLegacyOrder(order);
  const requested = (): number => sandbox.calls.filter((call) => call.endsWith('order.list')).length;
  const before = requested();
  await lists.onOrdersChange([[order.id]], true);
  expect(requested()).toBe(before);
  rerender(list(true));
  await screen.findByText(`单号:${order.id}`);
  await waitFor(() => expect(requested()).toBe(before + 1));
});

it('loads the next page although the platform gives no total', async () => {
  signInAs(sandbox, 'buyer-full');
  const { data } = await ApiClient.order.getOrderList({ nav: 'all', page: 1, pageSize: 10 });
  sandbox.answer(apiMap.order.getOrderList, () => ({ ...data, total: null as never }));
  const pages = new LegacyPages({ nav: 'all' });
  await pages.refresh();
  expect([pages.view.rows.length, pages.view.isAllLoaded]).toEqual([10, false]);
});

it('finds an order by its number', async () => {
  signInAs(sandbox, 'buyer-full');
  const [, order] = legacyOrdersOf(sandbox.world, accountOfScenario(sandbox.world, 'buyer-full') as Account);
  const pages = new LegacyPages({ nav: 'all', keyword: order?.id });
  await pages.refresh();
  expect(pages.view.rows.map(pages.keyOf)).toEqual([order?.id]);
});
