import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { accountOfScenario, type Account } from '@/sandbox/world/accounts';
import { allRefunds } from '@/sandbox/world/trade/afterSale/refunds';
import { findReturn } from '@/sandbox/world/trade/afterSale/returns';
import type { Order } from '@/sandbox/world/trade/Order';
import { ordersOf } from '@/sandbox/world/trade/orderBook';
import { mockLayoutSize } from '@/tests/mockLayoutSize';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { changes } from '@/framework/events/changes';
import { Navigator } from '@/framework/navigation/Navigator';
import type { ScreenParams } from '@/framework/navigation/ScreenParams';
import { delayPromise } from '@/utils/common/delayPromise';
import { PACKAGE_STATUS } from '@/utils/order/orderStatus';
import RefundGoodsSelectScreen from './choose/RefundGoodsSelectScreen';
import ReturnGoodsSelectScreen from './choose/ReturnGoodsSelectScreen';
import RefundConfirmScreen from './refund/RefundConfirmScreen';
import ReturnConfirmScreen from './return/ReturnConfirmScreen';

const sandbox = startSandbox();
mockLayoutSize();
let buyer: Account;

beforeEach(() => {
  signInAs(sandbox, 'buyer-full');
  buyer = accountOfScenario(sandbox.world, 'buyer-full') as Account;
});

/** With two pieces of its first goods, and others. */
const orderIn = (status: PACKAGE_STATUS): Order =>
  ordersOf(sandbox.world, buyer).find(
    ({ type, parcels }) => type === 1 && parcels[0]?.status === status && parcels[0].pieces.length > 3,
  ) as Order;

/** Chooses one of the two pieces in the first row; returns the parameters of the confirmation. */
const chooseOne = async (
  Choice: typeof RefundGoodsSelectScreen | typeof ReturnGoodsSelectScreen,
  { id: orderId, parcels }: Order,
) => {
  const moves = vi.spyOn(Navigator, 'to').mockReturnValue().mock.calls as unknown[][];
  const params = { type: 'apply', orderId, packageId: parcels[0]?.id ?? '' } as const;
  const choice = render(<Choice route={{ key: '', name: '', params }} />);
  fireEvent.click((await choice.findAllByLabelText(/减少$/))[0] as HTMLElement);
  // Unticking a row and ticking it again keeps its count.
  for (let time = 0; time < 2; time += 1) fireEvent.click(choice.getAllByRole('checkbox')[1] as HTMLElement);
  fireEvent.click(choice.getByText('确定'));
  choice.unmount();
  return moves[0]?.[1] as ScreenParams['ROUTES_REFUND_CONFIRM'];
};

/** Fills in reason and description. */
const explain = async (kind: string, reason: string): Promise<void> => {
  fireEvent.click(await screen.findByText('原因'));
  fireEvent.click(await screen.findByText(reason));
  fireEvent.click(await screen.findByText('说明'));
  const field = await screen.findByPlaceholderText(`请填写${kind}说明`);
  fireEvent.change(field, { target: { value: '袖口开线' } });
  fireEvent.click(screen.getAllByText('确定').at(-1) as HTMLElement);
  await waitFor(() => expect(screen.queryByPlaceholderText(`请填写${kind}说明`)).toBeNull());
};

it('applies for a refund of exactly the chosen pieces, with reason and description', async () => {
  const order = orderIn(PACKAGE_STATUS.paid);
  const params = await chooseOne(RefundGoodsSelectScreen, order);
  const onChange = vi.fn();
  changes.on('orders', onChange);
  render(
    <Root>
      <RefundConfirmScreen route={{ key: '', name: '', params }} />
    </Root>,
  );
  await explain('退款', '档口缺货');
  fireEvent.click(screen.getByText('确定'));
  await waitFor(() => expect(onChange).toHaveBeenCalledWith([order.id]));
  const refund = allRefunds(sandbox.world).at(-1);
  expect(refund).toMatchObject({ reason: '档口缺货', description: '袖口开线' });
  expect([refund?.order, refund?.entries.length]).toEqual([order, 1]);
});

it('keeps a description for who goes back before confirming it', async () => {
  const params = await chooseOne(RefundGoodsSelectScreen, orderIn(PACKAGE_STATUS.paid));
  render(
    <Root>
      <RefundConfirmScreen route={{ key: '', name: '', params }} />
    </Root>,
  );
  const open = async (): Promise<HTMLInputElement> => {
    fireEvent.click(await screen.findByText('说明'));
    return screen.findByPlaceholderText('请填写退款说明');
  };
  fireEvent.change(await open(), { target: { value: '档口说要等到下周' } });
  fireEvent.click(screen.getAllByLabelText('返回').at(-1) as HTMLElement);
  await waitFor(() => expect(screen.queryByPlaceholderText('请填写退款说明')).toBeNull());
  expect(screen.getByText('未填写')).toBeTruthy();
  // Nobody opens it again sooner, and a second tap is ignored.
  await delayPromise(600);
  expect((await open()).value).toBe('档口说要等到下周');
});

it('applies for a return of exactly the chosen pieces, with a video if the buyer wants one', async () => {
  const order = orderIn(PACKAGE_STATUS.shipped);
  const params = await chooseOne(ReturnGoodsSelectScreen, order);
  render(
    <Root>
      <ReturnConfirmScreen route={{ key: '', name: '', params }} />
    </Root>,
  );
  await explain('退货', '质量问题');
  fireEvent.click(screen.getByRole('switch'));
  fireEvent.click(screen.getByText('提交并支付'));
  const applied = () => order.parcels[0]?.pieces.filter(({ applyId }) => applyId !== '0') ?? [];
  await waitFor(() => expect(applied()).toHaveLength(1));
  const record = findReturn(sandbox.world, buyer, applied()[0]?.applyId);
  expect(record).toMatchObject({ reason: '质量问题', description: '袖口开线' });
  expect(record?.videoFee.money).toBeGreaterThan(0);
  const due = { kind: 'returnFee', ids: [record?.id] };
  await waitFor(() =>
    expect(Navigator.to).toHaveBeenLastCalledWith('ROUTES_PAYMENT_CENTER_ENTRY', expect.objectContaining({ due })),
  );
});
