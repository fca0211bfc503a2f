import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, it } from 'vitest';
import { mockLayoutSize } from '@/tests/mockLayoutSize';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { apiMap } from '@/framework/api/apiMap';
import { changes } from '@/framework/events/changes';
import OrderMyOrderScreen from './OrderMyOrderScreen';

const sandbox = startSandbox();
mockLayoutSize();

it('shows the requested tab, even if the screen is already open', async () => {
  signInAs(sandbox, 'buyer-full');
  const routeTo = (nav: string) => ({ key: '', name: '', params: { nav } });
  const requested: unknown[] = [];
  sandbox.answer(apiMap.orderv2.getOrders, ({ type }) => {
    requested.push(type);
    return { items: [], total: 0, page: 1, pageSize: 10, pageCount: 0 };
  });
  const { rerender } = render(<OrderMyOrderScreen route={routeTo('success')} />);
  await waitFor(() => expect(requested).toEqual(['success']));
  rerender(<OrderMyOrderScreen route={routeTo('unpaid')} />);
  await waitFor(() => expect(requested).toEqual(['success', 'unpaid']));
});

it('applies the filter to its lists, and reloads a changed order', async () => {
  signInAs(sandbox, 'buyer-full');
  const requested: unknown[] = [];
  sandbox.answer(apiMap.orderv2.getOrders, ({ hasLack }) => {
    requested.push(String(hasLack));
    return { items: [], total: 0, page: 1, pageSize: 10, pageCount: 0 };
  });
  render(
    <Root>
      <OrderMyOrderScreen route={{ key: '', name: '', params: { nav: 'success' } }} />
    </Root>,
  );
  await waitFor(() => expect(requested).toEqual(['false']));
  fireEvent.click(await screen.findByText('筛选'));
  fireEvent.click((await screen.findAllByRole('switch'))[0] as HTMLElement);
  fireEvent.click(screen.getByText('确定'));
  await waitFor(() => expect(requested).toEqual(['false', 'true']));
  changes.emit('orders', []);
  await waitFor(() => expect(requested).toEqual(['false', 'true', 'true']));
});
