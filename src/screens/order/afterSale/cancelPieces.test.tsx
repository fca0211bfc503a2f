import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { accountOfScenario, type Account } from '@/sandbox/world/accounts';
import { applyReturn } from '@/sandbox/world/trade/afterSale/returns';
import type { Return } from '@/sandbox/world/trade/afterSale/Return';
import { applyRefund } from '@/sandbox/world/trade/afterSale/refunds';
import { cancelReturn, cancelReturnPieces } from '@/sandbox/world/trade/afterSale/returnSteps';
import { ordersOf } from '@/sandbox/world/trade/orderBook';
import { mockLayoutSize } from '@/tests/mockLayoutSize';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { GOOD_TYPE_ALIAS } from '@/framework/config/enums/orderStatus';
import { Navigator } from '@/framework/navigation/Navigator';
import type { ScreenParams } from '@/framework/navigation/ScreenParams';
import { PACKAGE_STATUS, RETURN_APPLY_STATUS } from '@/utils/order/orderStatus';
import ReturnGoodsSelectScreen from './choose/ReturnGoodsSelectScreen';
import OrderViewDetailsScreen from './OrderViewDetailsScreen';
import RefundDetailScreen from './refund/RefundDetailScreen';
import ReturnDetailScreen from './return/ReturnDetailScreen';

const sandbox = startSandbox();
mockLayoutSize();

const beginReturn = (): Return => {
  const { world } = sandbox;
  const buyer = accountOfScenario(world, 'buyer-full') as Account;
  for (const order of ordersOf(world, buyer)) {
    const [parcel] = order.parcels;
    const pieces = parcel?.pieces.filter(({ ware }) => ware.kind === 'Goods') ?? [];
    const kinds = new Set(pieces.map(({ ware }) => JSON.stringify([ware.kind === 'Goods' && ware.goods.gid])));
    if (order.type !== 1 || parcel?.status !== PACKAGE_STATUS.shipped || kinds.size < 2) continue;
    return applyReturn(world, { order, parcel, pieces, reason: '', description: '', hasVideo: false });
  }
  throw new Error('No order of several goods');
};

/** Ticks the rows in the choice that the button opens, and confirms. */
const cancelPieces = async (tick: (rows: HTMLElement[]) => void, button = '取消退货'): Promise<void> => {
  const moves = vi.mocked(Navigator.to).mockReset().mock.calls as unknown[][];
  fireEvent.click(await screen.findByText(button));
  const params = moves[0]?.[1] as ScreenParams['ROUTES_RETURN_GOODS_SELECT'];
  const choice = render(<ReturnGoodsSelectScreen route={{ key: 'choice', name: '', params }} />);
  // The checkboxes at both ends select all.
  tick(choice.getAllByRole('checkbox').slice(1, -1));
  fireEvent.click(choice.getByText('确定取消'));
  choice.unmount();
};

let record: Return;

beforeEach(() => {
  signInAs(sandbox, 'buyer-full');
  record = beginReturn();
  vi.spyOn(Navigator, 'to').mockReturnValue();
  vi.spyOn(Navigator, 'back').mockReturnValue();
});

const open = (): void =>
  void render(
    <Root>
      <ReturnDetailScreen route={{ key: 'return', name: '', params: { id: record.id } }} />
    </Root>,
  );

it('takes the ticked goods out of a return, and closes it only with the last ones', async () => {
  const left = (): number => record.entries.filter(({ review }) => review === null).length;
  const all = left();
  open();
  await cancelPieces(([first]) => first && fireEvent.click(first));
  await waitFor(() => expect(left()).toBeLessThan(all));
  await screen.findAllByText('已取消');
  expect([left() > 0, record.status]).toEqual([true, RETURN_APPLY_STATUS.applyWait]);

  await cancelPieces((rows) => rows.forEach((row) => fireEvent.click(row)));
  await waitFor(() => expect(record.status).toBe(RETURN_APPLY_STATUS.applyCancel));
});

it('closes a return that is still open although all its goods were taken out', async () => {
  cancelReturnPieces(
    record,
    record.entries.map(({ id }) => id),
  );
  open();
  fireEvent.click(await screen.findByText('取消退货'));
  await waitFor(() => expect(record.status).toBe(RETURN_APPLY_STATUS.applyCancel));
  expect(Navigator.to).not.toHaveBeenCalled();
});

it('asks for no fee once the return is completed', async () => {
  record.status = RETURN_APPLY_STATUS.applyCompleted;
  open();
  await screen.findByText('已处理完成');
  expect(screen.queryByText(/支付/)).toBeNull();
});

it('returns from all goods to the application whose goods are cancelled', async () => {
  const cancel = vi.fn();
  const makeRoom = vi.spyOn(Navigator, 'makeRoom').mockReturnValue();
  const row = { sku: '1', goodsTypeAlias: GOOD_TYPE_ALIAS.good, image: '', snapshotName: '', color: '', size: '' };
  const details = [{ ...row, price: 100, ids: ['1'], statusText: '待审核', remark: '等待代发' }];
  const params = { title: '退款商品', details, remarkAlertBtns: () => [{ text: '取消退款', onPress: cancel }] };
  render(
    <Root>
      <OrderViewDetailsScreen route={{ key: 'all', name: '', params }} />
    </Root>,
  );
  fireEvent.click(screen.getByText('待审核'));
  fireEvent.click(await screen.findByText('取消退款'));
  await waitFor(() => expect(cancel).toHaveBeenCalled());
  expect(makeRoom).toHaveBeenCalledBefore(cancel);
});

it('lists no pieces that were already taken out of a refund', async () => {
  const { order, parcel } = record;
  cancelReturn(sandbox.world, record);
  Object.assign(parcel, { status: PACKAGE_STATUS.paid });
  const pieces = parcel.pieces.filter(({ ware }) => ware.kind === 'Goods');
  const refund = applyRefund(sandbox.world, { order, parcel, pieces, reason: '', description: '' });
  render(
    <Root>
      <RefundDetailScreen route={{ key: 'refund', name: '', params: { id: refund.id } }} />
    </Root>,
  );
  const listed: number[] = [];
  const tickFirst = (rows: HTMLElement[]): void => {
    listed.push(rows.length);
    if (rows[0]) fireEvent.click(rows[0]);
  };
  await cancelPieces(tickFirst, '取消退款');
  await screen.findAllByText(/已取消$/);
  await cancelPieces(tickFirst, '取消退款');
  expect(listed[1]).toBe(Number(listed[0]) - 1);
});
