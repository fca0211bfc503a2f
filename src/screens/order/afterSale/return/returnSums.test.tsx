import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { accountOfScenario, type Account } from '@/sandbox/world/accounts';
import type { Return } from '@/sandbox/world/trade/afterSale/Return';
import { applyReturn } from '@/sandbox/world/trade/afterSale/returns';
import { cancelReturnPieces, completeReturn } from '@/sandbox/world/trade/afterSale/returnSteps';
import type { Order, Parcel } from '@/sandbox/world/trade/Order';
import { ordersOf } from '@/sandbox/world/trade/orderBook';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { Navigator } from '@/framework/navigation/Navigator';
import { PACKAGE_STATUS, RETURN_FEE_STATUS } from '@/utils/order/orderStatus';
import { fetchPieces, groupPieces, returnable } from '../choose/pieceGroups';
import ReturnConfirmScreen from './ReturnConfirmScreen';
import ReturnDetailScreen from './ReturnDetailScreen';

const sandbox = startSandbox();
let order: Order;
let parcel: Parcel;

beforeEach(() => {
  signInAs(sandbox, 'buyer-full');
  const buyer = accountOfScenario(sandbox.world, 'buyer-full') as Account;
  order = ordersOf(sandbox.world, buyer).find(
    ({ type, parcels }) => type === 1 && parcels[0]?.status === PACKAGE_STATUS.shipped && parcels[0].pieces.length > 3,
  ) as Order;
  [parcel] = order.parcels as [Parcel];
});

const returnAllGoods = (): Return => {
  const pieces = parcel.pieces.filter(({ ware }) => ware.kind === 'Goods');
  return applyReturn(sandbox.world, { order, parcel, pieces, reason: '', description: '', hasVideo: false });
};

/** The sum in the footer, in fen. */
const sumNamed = async (name: string): Promise<number> => {
  const { parentElement } = await screen.findByText(name);
  return Math.round(Number(parentElement?.textContent.split('¥')[1]) * 100);
};

it('shows before a return of several pieces the fee that it will cost', async () => {
  const details = groupPieces(returnable(await fetchPieces(parcel.id)));
  expect(details.length).toBeGreaterThan(1);
  const params = { orderId: order.id, packageId: parcel.id, teamId: order.team.record.id, details };
  render(<ReturnConfirmScreen route={{ key: '', name: '', params }} />);
  const shown = await sumNamed('需付退货费:');
  expect(shown).toBe(returnAllGoods().fee.money);
});

it('asks for the fee once the return exists', async () => {
  const details = groupPieces(returnable(await fetchPieces(parcel.id)));
  const params = { orderId: order.id, packageId: parcel.id, teamId: order.team.record.id, details };
  const routes = [{ name: 'ROUTES_ORDER_DETAIL' }, { name: '' }, { name: 'ROUTES_RETURN_CONFIRM' }];
  vi.spyOn(Navigator, 'getNavigationState').mockReturnValue({ routes } as never);
  vi.spyOn(Navigator, 'back').mockReturnValue();
  const opened = vi.spyOn(Navigator, 'to').mockReturnValue();
  render(
    <>
      <ReturnConfirmScreen route={{ key: '', name: '', params }} />
      <Root />
    </>,
  );
  fireEvent.click(await screen.findByText('提交并支付'));
  fireEvent.click(await screen.findByText('质量问题'));
  await waitFor(() => expect(screen.queryByText('选择退货原因')).toBeNull());
  fireEvent.click(screen.getByText('提交并支付'));
  await waitFor(() => expect(opened).toHaveBeenCalled());
  const due = { kind: 'returnFee', ids: [expect.any(String)] };
  expect(opened.mock.lastCall).toEqual(['ROUTES_PAYMENT_CENTER_ENTRY', expect.objectContaining({ due })]);
});

it('expects the refund that is paid in the end, with the fee of all pieces that are kept', async () => {
  const record = returnAllGoods();
  record.fee.status = RETURN_FEE_STATUS.paid;
  const kept = record.entries.slice(1).map(({ id }) => id);
  expect(kept.length).toBeGreaterThan(1);
  cancelReturnPieces(record, kept);
  render(<ReturnDetailScreen route={{ key: '', name: '', params: { id: record.id } }} />);
  const shown = await sumNamed('待退:');
  completeReturn(sandbox.world, record);
  expect(shown).toBe(record.total);
});
