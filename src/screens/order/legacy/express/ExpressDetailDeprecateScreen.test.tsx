import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { refuse } from '@/tests/sandbox/TestSandbox';
import { Root } from '@/components/overlay/Root';
import { ApiClient } from '@/framework/api/ApiClient';
import { apiMap } from '@/framework/api/apiMap';
import type { LegacyExpressDetail } from '@/framework/api/records/legacyOrder';
import ExpressDetailDeprecateScreen from './ExpressDetailDeprecateScreen';

const sandbox = startSandbox();

const show = async (nav: string, expressNo?: string): Promise<void> => {
  const { data } = await ApiClient.order.getOrderList({ nav, page: 1, pageSize: 10 });
  const params = { orderId: data.items[0]?.common_params.order_id ?? '', expressNo };
  render(
    <Root>
      <ExpressDetailDeprecateScreen route={{ key: '', name: '', params }} />
    </Root>,
  );
};

beforeEach(() => signInAs(sandbox, 'buyer-full'));

it('explains how to reload an order without a parcel', async () => {
  await show('WAIT_SEND');
  await screen.findByText('下拉重新获取');
  expect(screen.getByText('暂无物流状态')).toBeTruthy();
});

it('never shows the courier of the first parcel for a returned one', async () => {
  await show('SENDING', 'SF1001');
  await screen.findByText('物流单号：SF1001');
  expect(await screen.findByText('暂无物流信息')).toBeTruthy();
  expect(screen.getByText('物流单号：SF1001')).toBeTruthy();
});

it('shows the latest tracking although an earlier refresh has failed', async () => {
  let answer: ((tracks: LegacyExpressDetail) => void) | undefined;
  sandbox.answer(apiMap.order.getExpressDetail, () => new Promise<LegacyExpressDetail>((tell) => (answer = tell)));
  await show('SENDING');
  const number = await screen.findByText(/^中通快递：/);
  await waitFor(() => expect(answer).toBeTruthy());
  sandbox.answer(apiMap.order.getOrderDetail, refuse('系统繁忙'));
  fireEvent.pointerDown(number, { isPrimary: true, clientX: 0, clientY: 0 });
  for (const clientY of [20, 80, 300]) fireEvent.pointerMove(window, { clientX: 0, clientY });
  fireEvent.pointerUp(window);
  await screen.findByText('系统繁忙');
  answer?.({ exp_text_name: '', express_no: '', delivery_status_display: '派送中', list: [] });
  await screen.findByText('派送中');
});

const busy = refuse('服务器繁忙，请稍后重试', 90429);

it.each([
  ['the order', () => sandbox.answer(apiMap.order.getOrderDetail, busy), '请确认当前登录的账号', '获取物流信息失败'],
  ['the tracking', () => sandbox.answer(apiMap.order.getExpressDetail, busy), '暂无物流状态', '物流信息获取失败'],
])('says that %s can be loaded again where the platform is busy', async (_what, refuseIt, never, words) => {
  refuseIt();
  await show('SENDING');
  await screen.findByText(words);
  expect(screen.queryByText(never)).toBeNull();
});
