import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { addFault } from '../../../../../sandbox/world/faults';
import { signInAs } from '../../../../../tests/sandbox/signInAs';
import { startSandbox } from '../../../../../tests/sandbox/startSandbox';
import { Root } from '../../../../components/overlay/Root';
import { ApiClient } from '../../../../framework/api/ApiClient';
import { returnable } from '../legacyLines';
import type { LegacyChoice } from '../routes';
import ReturnConfirmDeprecateScreen from './ReturnConfirmDeprecateScreen';

const sandbox = startSandbox();
let choice: LegacyChoice;

beforeEach(async () => {
  signInAs(sandbox, 'buyer-full');
  const { data } = await ApiClient.order.getOrderList({ nav: 'SENDING', page: 1, pageSize: 10 });
  const [order] = data.items;
  if (!order) throw new Error('No order');
  const { order_id: orderId, team } = order.common_params;
  choice = { orderId, team, goods: returnable(order).slice(0, 1) };
});

const show = (params = choice) =>
  render(
    <Root>
      <ReturnConfirmDeprecateScreen route={{ key: '', name: '', params }} />
    </Root>,
  );

it('keeps the number of a parcel that was typed before its dialog was closed', async () => {
  show();
  fireEvent.click(await screen.findByText('原因'));
  fireEvent.click(await screen.findByText('质量问题'));
  await waitFor(() => expect(screen.queryByText('未选择')).toBeNull());
  await act(async () => undefined);
  const number = async (): Promise<HTMLInputElement> => {
    fireEvent.click(screen.getByText('提交'));
    return screen.findByRole<HTMLInputElement>('textbox', { name: '物流单号' });
  };
  fireEvent.change(await number(), { target: { value: 'SF1001' } });
  fireEvent.click(screen.getByText('取消'));
  await waitFor(() => expect(screen.queryByRole('textbox')).toBeNull());
  expect((await number()).value).toBe('SF1001');
});

it('asks again for a sum that didn’t come, before anything is handed in', async () => {
  addFault(sandbox.world, { on: 'cal-refund-money', code: 90000, msg: '系统繁忙', times: 1 });
  show();
  const retry = await screen.findByText('重新获取退款金额');
  await act(async () => undefined);
  fireEvent.click(retry);
  await screen.findByText('合计');
  expect(screen.getByText('提交')).toBeTruthy();
});

it('draws nothing in place of the address of an order without a team', async () => {
  const { team } = choice;
  show({ ...choice, team: team && { ...team, id: 0 } });
  expect(screen.queryByText('0')).toBeNull();
  await screen.findByText('合计');
});
