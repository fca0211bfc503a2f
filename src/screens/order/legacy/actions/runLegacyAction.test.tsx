import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { addFault } from '@/sandbox/world/faults';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { ApiClient } from '@/framework/api/ApiClient';
import { changes } from '@/framework/events/changes';
import { readLegacyOrder } from '../readLegacyOrder';
import { runLegacyAction } from './runLegacyAction';

const sandbox = startSandbox();

it.each([
  ['cancelled', 'cancel', 'WAIT_USER_PAY', 'CLOSED', '已取消', '取消订单失败, 请重试'],
  ['received', 'confirm', 'SENDING', 'SUCCESS', '确认收货成功', '确认收货失败, 请重试'],
] as const)('reports an older order as %s only once it is', async (_what, act, nav, end, done, failed) => {
  signInAs(sandbox, 'buyer-full');
  const [order] = (await ApiClient.order.getOrderList({ nav, page: 1, pageSize: 10 })).data.items;
  if (!order) throw new Error('No order');
  const id = order.common_params.order_id;
  const onChange = vi.fn();
  changes.on('legacyOrders', onChange);
  render(<Root />);
  const press = async (): Promise<void> => {
    runLegacyAction(act, order);
    fireEvent.click(await screen.findByText('确定'));
  };
  addFault(sandbox.world, { on: 'status.move', code: 90000, msg: '', times: 1 });
  await press();
  await screen.findByText(new RegExp(`^${failed}`));
  expect((await readLegacyOrder(id)).common_params.status).toBe(nav);
  // The server takes it, but its answer is lost.
  addFault(sandbox.world, { on: 'status.move', isCutOff: true, times: 1 });
  await waitFor(() => expect(screen.queryByText('确定')).toBeNull());
  await press();
  await screen.findByText(done);
  expect((await readLegacyOrder(id)).common_params.status).toBe(end);
  await waitFor(() => expect(onChange).toHaveBeenCalledTimes(2));
  expect(onChange).toHaveBeenCalledWith([String(id)]);
});
