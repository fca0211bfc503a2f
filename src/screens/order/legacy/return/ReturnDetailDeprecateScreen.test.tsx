import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { accountOfScenario, type Account } from '@/sandbox/world/accounts';
import { legacyApplicationsOf } from '@/sandbox/world/legacyOrders/legacyBook';
import { lineStatus, WITHDRAWN, type LegacyApplication } from '@/sandbox/world/legacyOrders/LegacyOrder';
import { findTeam } from '@/sandbox/world/teams';
import { signInAs } from '@/tests/sandbox/signInAs';
import { refuse } from '@/tests/sandbox/TestSandbox';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { ApiClient } from '@/framework/api/ApiClient';
import { apiMap } from '@/framework/api/apiMap';
import { changes } from '@/framework/events/changes';
import ReturnDetailDeprecateScreen from './ReturnDetailDeprecateScreen';

const sandbox = startSandbox();
const { sent, returnAgreed, returning, returnAsked, returnRefused } = lineStatus;
const onChange = vi.fn();

beforeEach(async () => {
  signInAs(sandbox, 'buyer-full');
  // The sandbox creates older orders only when they are requested.
  await ApiClient.order.getOrderList({ nav: 'all', page: 1, pageSize: 10 });
  onChange.mockReset();
  changes.on('legacyOrders', onChange);
});

/** Opens the return in this state from its order. */
const open = (status: number, change: Partial<LegacyApplication> = {}, team?: number): LegacyApplication => {
  const buyer = accountOfScenario(sandbox.world, 'buyer-full') as Account;
  const application = legacyApplicationsOf(sandbox.world, buyer).find((one) => one.status === status);
  if (!application) throw new Error(`No return in ${status}`);
  Object.assign(application, change);
  if (team) application.order.team = findTeam(sandbox.world, team);
  const params = { orderId: application.order.id, orderSonId: application.lines[0]?.line.id };
  render(
    <Root>
      <ReturnDetailDeprecateScreen route={{ key: '', name: '', params }} />
    </Root>,
  );
  return application;
};

it.each([
  ['is added', returnAgreed, '填写物流单号'],
  ['is changed', returning, '修改'],
])('the waybill number of a return %s', async (_what, status, button) => {
  const application = open(status);
  fireEvent.click(await screen.findByText(button));
  fireEvent.change(await screen.findByRole('textbox'), { target: { value: 'SF2002' } });
  fireEvent.click(screen.getByText('提交'));
  await screen.findByText('物流单号：SF2002');
  expect(application).toMatchObject({ status: returning, expressNo: 'SF2002' });
  expect(onChange).toHaveBeenCalledWith([application.order.id]);
});

it('a number that never arrived isn’t reported as saved because of an earlier one', async () => {
  const application = open(returning);
  const { expressNo } = application;
  sandbox.answer(apiMap.order.postEditReturnExpressNo, refuse('系统繁忙'));
  fireEvent.click(await screen.findByText('修改'));
  fireEvent.change(await screen.findByRole('textbox'), { target: { value: 'SF2002' } });
  fireEvent.click(screen.getByText('提交'));
  await screen.findByText('系统繁忙');
  expect(application.expressNo).toBe(expressNo);
  // Nobody reacts sooner to a dialog that has closed.
  await vi.advanceTimersByTimeAsync(1000);
  fireEvent.click(screen.getByText('修改'));
  expect((await screen.findByRole<HTMLInputElement>('textbox')).value).toBe('SF2002');
});

it('a cancelled return leaves its goods with the buyer', async () => {
  const application = open(returnAsked);
  fireEvent.click(await screen.findByText('取消申请'));
  fireEvent.click(await screen.findByText('确定'));
  await screen.findByText('取消成功');
  expect([application.status, application.lines[0]?.line.status]).toEqual([WITHDRAWN, sent]);
});

it('a refused return is submitted again with its reason and pictures', async () => {
  const vouchers = ['/one.png', '/two.png'];
  const requested: unknown[] = [];
  sandbox.answer(apiMap.order.postOrderStatusMove, (move) => void requested.push(move));
  const application = open(returnRefused, { vouchers }, 422);
  fireEvent.click(await screen.findByText('重新提交'));
  await waitFor(() => expect(requested).toHaveLength(1));
  expect(requested[0]).toMatchObject({
    order_son_ids: [application.lines[0]?.line.id],
    currentStatus: returnRefused,
    // This team accepts every return automatically.
    nextStatus: returning,
    params: [
      { reason: '尺码不合适', mark: '客户换码，吊牌完好', file_code: expect.stringMatching(/one.png,.*two.png$/) },
    ],
  });
});
