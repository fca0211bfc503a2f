import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { addFault } from '@/sandbox/world/faults';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { ApiClient } from '@/framework/api/ApiClient';
import { apiMap } from '@/framework/api/apiMap';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import * as photos from '@/platform/photos';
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

const chooseReason = async (): Promise<void> => {
  fireEvent.click(await screen.findByText('原因'));
  fireEvent.click(await screen.findByText('质量问题'));
  await waitFor(() => expect(screen.queryByText('未选择')).toBeNull());
  await act(async () => undefined);
};

it('keeps a typed waybill number when the dialog is closed', async () => {
  show();
  await chooseReason();
  const number = async (): Promise<HTMLInputElement> => {
    fireEvent.click(screen.getByText('提交'));
    return screen.findByRole<HTMLInputElement>('textbox', { name: '物流单号' });
  };
  fireEvent.change(await number(), { target: { value: 'SF1001' } });
  fireEvent.click(screen.getByText('取消'));
  await waitFor(() => expect(screen.queryByRole('textbox')).toBeNull());
  expect((await number()).value).toBe('SF1001');
});

it('loads a failed sum again before anything can be submitted', async () => {
  addFault(sandbox.world, { on: 'cal-refund-money', code: 90000, msg: '系统繁忙', times: 1 });
  show();
  const retry = await screen.findByText('重新获取退款金额');
  await act(async () => undefined);
  fireEvent.click(retry);
  await screen.findByText('合计');
  expect(screen.getByText('提交')).toBeTruthy();
});

it('shows no skeleton of an address for an order without a team', async () => {
  const { team } = choice;
  show({ ...choice, team: team && { ...team, id: 0 } });
  expect(screen.queryByText('0')).toBeNull();
  await screen.findByText('合计');
});

it('submits nothing until all pictures are uploaded', async () => {
  show();
  await chooseReason();
  const picture = {
    uri: 'data:image/png;base64,AAAA',
    base64: 'AAAA',
    mimeType: 'image/png',
    size: 3,
    width: 9,
    height: 9,
  };
  vi.spyOn(photos, 'pickPictures').mockResolvedValue([picture]);
  addFault(sandbox.world, { on: 'upload', code: 90000, msg: '系统繁忙', delay: 0.3 });
  fireEvent.click(screen.getByText('凭证'));
  fireEvent.click(await screen.findByText('打开相册'));
  await screen.findByLabelText('移除凭证1');
  await act(async () => undefined);
  fireEvent.click(screen.getByText('提交'));
  await screen.findByText('图片还在上传中，请等待上传完成');
  await screen.findByText(/重试/);
  fireEvent.click(screen.getByText('提交'));
  await screen.findByText('有图片上传失败，请重试或移除');
  expect(screen.queryByRole('textbox')).toBeNull();
});

it('asks a team first that must accept returns', async () => {
  const requests: unknown[] = [];
  sandbox.answer(apiMap.order.postBatchRefundAction, (request) => {
    requests.push(request);
    return { id: '1' };
  });
  show();
  await chooseReason();
  // The reasons come with the platform's own list of such teams.
  Store.update(STATEKEYS.DICTIONARY, { return_need_apply: { daifa_team_ids: [choice.team?.id] } } as never);
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(requests).toHaveLength(1));
  expect(requests[0]).toMatchObject({ action: 'apply2', type: 'return', params: [{ reason: '质量问题' }] });
});
