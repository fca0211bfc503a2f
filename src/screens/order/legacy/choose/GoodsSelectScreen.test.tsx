import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { mockLayoutSize } from '@/tests/mockLayoutSize';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { ApiClient } from '@/framework/api/ApiClient';
import { apiMap } from '@/framework/api/apiMap';
import type { LegacyOrder } from '@/framework/api/records/legacyOrder';
import { changes } from '@/framework/events/changes';
import { Navigator } from '@/framework/navigation/Navigator';
import { refundable } from '../legacyLines';
import RefundGoodsSelectDeprecateScreen from './RefundGoodsSelectDeprecateScreen';

const sandbox = startSandbox();
mockLayoutSize();
let order: LegacyOrder;

beforeEach(async () => {
  signInAs(sandbox, 'buyer-full');
  const { data } = await ApiClient.order.getOrderList({ nav: 'WAIT_SEND', page: 1, pageSize: 10 });
  order = data.items.find(({ list }) => list[0]?.amount === 3) as LegacyOrder;
  const { order_id: orderId, team } = order.common_params;
  const params = { orderId, team, goods: refundable(order) };
  render(<RefundGoodsSelectDeprecateScreen route={{ key: '', name: '', params }} />);
});

const rows = () => screen.getAllByRole('checkbox', { name: /^选择/ });

it('shows the total of the latest choice, even if an earlier answer comes last', async () => {
  const answers: ((total: number) => void)[] = [];
  sandbox.answer(
    apiMap.order.postDaifaBatchRefundCalculate,
    () => new Promise((resolve) => answers.push((total) => resolve({ total }))),
  );
  fireEvent.click(rows()[0] as HTMLElement);
  await waitFor(() => expect(answers).toHaveLength(1));
  fireEvent.click(rows()[1] as HTMLElement);
  await waitFor(() => expect(answers).toHaveLength(2));
  answers[1]?.(88.5);
  await screen.findByText(/88/);
  answers[0]?.(66.5);
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(document.body.textContent).toMatch(/88\.50?/);
});

it('removes pieces that were applied for meanwhile, and keeps the choice of the others', async () => {
  const opened = vi.spyOn(Navigator, 'to').mockReturnValue();
  for (const row of rows()) fireEvent.click(row);
  const [first] = order.list;
  await ApiClient.order.postBatchRefundAction({
    action: 'apply',
    type: 'refund',
    params: [{ order_son_id: String(first?.order_son_id), amount: 3 }],
  });
  changes.emit('legacyOrders', [order.common_params.order_id]);
  await waitFor(() => expect(rows()).toHaveLength(refundable(order).length - 1));
  fireEvent.click(screen.getByText(/^确定/));
  const left = refundable(order).slice(1);
  expect(opened).toHaveBeenCalledWith(
    'ROUTES_REFUND_CONFIRM_DEPRECATE',
    expect.objectContaining({ goods: left.map(({ order_son_id }) => expect.objectContaining({ order_son_id })) }),
  );
});
