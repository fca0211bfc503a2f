import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { addFault, clearFaults } from '@/sandbox/world/faults';
import { mockLayoutSize } from '@/tests/mockLayoutSize';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { Toast } from '@/components/overlay/Toast';
import { apiMap } from '@/framework/api/apiMap';
import { Navigator } from '@/framework/navigation/Navigator';
import BillDetailDeprecateScreen from '../BillDetailDeprecateScreen';
import BillListDeprecateScreen from '../BillListDeprecateScreen';
import BillListScreen from '../BillListScreen';

const sandbox = startSandbox();
mockLayoutSize();

beforeEach(() => {
  signInAs(sandbox, 'buyer-full');
  vi.spyOn(Navigator, 'to').mockReturnValue();
  vi.spyOn(Navigator, 'checkTransition').mockResolvedValue();
});

it('shows an old bill of which neither the day nor the amount is known', async () => {
  const bill = { id: 1, type: 'paid', title: '', order_id: '', how_many: null, created_at: null, mark: null } as never;
  sandbox.answer(apiMap.user.getPayment, () => ({ items: [{ list: [bill] }], pageInfo: { total: 1 } }) as never);
  render(<BillListDeprecateScreen />);
  expect(await screen.findAllByText('日期不详')).not.toHaveLength(0);
  expect(screen.getByText('0.00')).toBeTruthy();
  render(<BillDetailDeprecateScreen route={{ key: '', name: '', params: { bill } }} />);
  expect(screen.queryByText(/null/)).toBeNull();
});

it('asks again for the names of what bills are for, once somebody wants to choose by them', async () => {
  const info = vi.spyOn(Toast, 'info');
  addFault(sandbox.world, { on: 'business.query', status: 500 });
  render(
    <>
      <BillListScreen />
      <Root />
    </>,
  );
  await waitFor(() => expect(info).toHaveBeenCalledTimes(1));
  fireEvent.click(screen.getByText(/筛选/));
  await waitFor(() => expect(info).toHaveBeenCalledTimes(2));
  expect(screen.queryByText('交易状态')).toBeNull();
  clearFaults(sandbox.world);
  fireEvent.click(screen.getByText(/筛选/));
  await screen.findByText('交易状态');
});

it('filters old bills by nothing that the drawer doesn’t show, and by nothing at all after 重置', async () => {
  render(
    <>
      <BillListDeprecateScreen />
      <Root />
    </>,
  );
  const filterBy = async (...choices: string[]): Promise<unknown[]> => {
    fireEvent.click(await screen.findByText(/筛选/));
    for (const choice of choices) fireEvent.click((await screen.findAllByText(choice)).at(-1) as HTMLElement);
    fireEvent.click(screen.getByText('确定'));
    await waitFor(() => expect(screen.queryByText('确定')).toBeNull());
    return ['type', 'audit_status'].map((field) => sandbox.requests.at(-1)?.url.searchParams.get(field));
  };
  await screen.findByText('提现');
  expect(await filterBy('提现', '已驳回')).toEqual(['withdrawal', 'refused']);
  expect(await filterBy('充值')).toEqual(['charge', 'all']);
  expect(await filterBy('重置')).toEqual(['all', 'all']);
});
