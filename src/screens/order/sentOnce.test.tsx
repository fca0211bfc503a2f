import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { accountOfScenario, type Account } from '@/sandbox/world/accounts';
import { addFault, clearFaults } from '@/sandbox/world/faults';
import { applyRefund } from '@/sandbox/world/trade/afterSale/refunds';
import { applyReturn } from '@/sandbox/world/trade/afterSale/returns';
import type { Order, Piece } from '@/sandbox/world/trade/Order';
import { ordersOf } from '@/sandbox/world/trade/orderBook';
import { walletOf } from '@/sandbox/world/wallets';
import { clock } from '@/tests/clock';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { Toast } from '@/components/overlay/Toast';
import { apiMap } from '@/framework/api/apiMap';
import type { Piece as OfferedPiece } from '@/framework/api/records/order';
import { Navigator } from '@/framework/navigation/Navigator';
import type { ScreenParams } from '@/framework/navigation/ScreenParams';
import { APPLY_STATUS, ORDER_STATUS, PACKAGE_GOOD_STATUS, PACKAGE_STATUS } from '@/utils/order/orderStatus';
import { fetchPieces, groupPieces, refundable } from './afterSale/choose/pieceGroups';
import RefundConfirmScreen from './afterSale/refund/RefundConfirmScreen';
import RefundDetailScreen from './afterSale/refund/RefundDetailScreen';
import ReturnConfirmScreen from './afterSale/return/ReturnConfirmScreen';
import ReturnDetailScreen from './afterSale/return/ReturnDetailScreen';
import { cancelOrder, confirmReceipt } from './actions/orderActions';
import { prepayWaybill } from './actions/prepayWaybill';
import { getOrderDetail } from '@/utils/order/getOrderDetail';

const sandbox = startSandbox();
clock.hurry();
let buyer: Account;

beforeEach(() => {
  signInAs(sandbox, 'buyer-full');
  buyer = accountOfScenario(sandbox.world, 'buyer-full') as Account;
});

const orderIn = (status: PACKAGE_STATUS, from?: string): Order => {
  const order = ordersOf(sandbox.world, buyer).find(
    ({ parcels, type, source }) => type === 1 && parcels[0]?.status === status && source === (from ?? source),
  );
  if (!order) throw new Error(`No order in ${status}`);
  return order;
};

const show = (page?: ReactNode): void => void render(<Root>{page}</Root>);

/** Somebody who doesn't trust the network presses more than once. */
const press = async (name: string): Promise<void> => {
  const button = (await screen.findAllByText(name)).at(-1) as HTMLElement;
  for (let time = 0; time < 3; time += 1) fireEvent.click(button);
};

/** The form has the reason once the sheet has closed. */
const chooseReason = async (reason: string): Promise<void> => {
  await press('原因');
  await press(reason);
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  await screen.findByText(reason);
};

const chosenOf = async ({ id: orderId, parcels }: Order, offer = (pieces: readonly OfferedPiece[]) => pieces) => {
  const packageId = parcels[0]?.id ?? '';
  const details = groupPieces(offer(await fetchPieces(packageId))).slice(0, 1);
  return { orderId, packageId, teamId: 421, details };
};

const applicationsOf = ({ parcels }: Order): number =>
  new Set(parcels.flatMap(({ pieces }) => pieces.map(({ applyId }) => applyId)).filter((id) => id !== '0')).size;

const route = <Params,>(name: string, params: Params) => ({ route: { key: name, name, params } });

const wishOf = (order: Order) => {
  const [parcel] = order.parcels;
  if (!parcel) throw new Error('No package');
  const pieces = parcel.pieces.filter(({ ware }) => ware.kind === 'Goods').slice(0, 2);
  return { order, parcel, pieces, reason: '质量问题', description: '' };
};

/** As the choice of goods does it when all are ticked. */
const takeOutAll = async (name: string): Promise<void> => {
  const moves = vi.spyOn(Navigator, 'to').mockReset().mockReturnValue().mock.calls as unknown[][];
  await press(name);
  const choice = moves[0]?.[1] as ScreenParams['ROUTES_RETURN_GOODS_SELECT'] | undefined;
  if (choice?.type !== 'cancel') return;
  choice.onCancel(
    choice.details.flatMap(({ ids }) => ids),
    true,
  );
};

interface Road {
  what: string;
  call: string;
  from: PACKAGE_STATUS;
  source?: string;
  open: (order: Order) => Promise<void>;
  /** Each try, from the first press on. */
  send: (order: Order) => Promise<void>;
  isDone: (order: Order) => boolean;
}

const roads: Road[] = [
  {
    what: 'a cancelled order',
    call: 'order.cancel',
    from: PACKAGE_STATUS.unpaid,
    open: async () => show(),
    send: async ({ id }) => {
      cancelOrder(await getOrderDetail(id));
      await press('确定');
    },
    isDone: ({ status }) => status === ORDER_STATUS.activeCancel,
  },
  {
    what: 'a confirmed package',
    call: 'package.confirm',
    from: PACKAGE_STATUS.shipped,
    open: async () => show(),
    send: async ({ id }) => {
      const order = await getOrderDetail(id);
      for (const pkg of order.pkgs) confirmReceipt(order, pkg);
      await press('确定');
    },
    isDone: ({ parcels }) => parcels[0]?.status === PACKAGE_STATUS.success,
  },
  {
    what: 'a waybill number before the package is sent',
    call: 'express.no.obtain',
    from: PACKAGE_STATUS.paid,
    source: '105',
    open: async () => show(),
    send: async ({ id }) => {
      const order = await getOrderDetail(id);
      for (const pkg of order.pkgs) void prepayWaybill(order, pkg);
      await press('确定');
    },
    isDone: ({ parcels }) => parcels[0]?.expressNo !== '',
  },
  {
    what: 'a refund',
    call: 'refund.apply',
    from: PACKAGE_STATUS.paid,
    open: async (order) => {
      show(<RefundConfirmScreen {...route('ROUTES_REFUND_CONFIRM', await chosenOf(order))} />);
      await chooseReason('档口缺货');
    },
    send: () => press('确定'),
    isDone: (order) => applicationsOf(order) === 1,
  },
  {
    what: 'a return',
    call: 'return.apply',
    from: PACKAGE_STATUS.shipped,
    open: async (order) => {
      show(<ReturnConfirmScreen {...route('ROUTES_RETURN_CONFIRM', await chosenOf(order))} />);
      await chooseReason('质量问题');
    },
    send: () => press('提交并支付'),
    isDone: (order) => applicationsOf(order) === 1,
  },
  {
    what: 'a cancelled refund',
    call: 'refund.details.cancel',
    from: PACKAGE_STATUS.paid,
    open: async (order) => {
      const refund = applyRefund(sandbox.world, wishOf(order));
      show(<RefundDetailScreen {...route('ROUTES_REFUND_DETAIL', { id: refund.id })} />);
    },
    send: () => takeOutAll('取消退款'),
    isDone: (order) => applicationsOf(order) === 0,
  },
  // Goods are taken out first, then their return is closed.
  ...['return.detail.cancel', 'return.done'].map((call) => ({
    what: `a cancelled return, when ${call} is lost`,
    call,
    from: PACKAGE_STATUS.shipped,
    open: async (order: Order) => {
      const opened = applyReturn(sandbox.world, { ...wishOf(order), hasVideo: false });
      show(<ReturnDetailScreen {...route('ROUTES_RETURN_DETAIL', { id: opened.id })} />);
    },
    send: () => takeOutAll('取消退货'),
    isDone: ({ parcels }: Order) => parcels[0]?.status === PACKAGE_STATUS.shipped,
  })),
];

describe.each(roads)('$what', ({ call, from, source, open, send, isDone }) => {
  it.each([
    { moment: 'before the server has it', fault: { status: 502 }, presses: 2, calls: 2 },
    { moment: 'after the server has taken it', fault: { isCutOff: true }, presses: 1, calls: 1 },
    { moment: 'with the network', fault: { isCutOff: true, delay: 0.2 }, isOffline: true, presses: 2, calls: 1 },
  ])('happens once although its request is lost $moment', async ({ fault, isOffline, presses, calls }) => {
    const order = orderIn(from, source);
    const { money } = walletOf(sandbox.world, buyer);
    const sent = (): number => sandbox.calls.filter((name) => name.includes(call)).length;
    const failures = vi.spyOn(Toast, 'fail');
    await open(order);
    addFault(sandbox.world, { ...fault, on: call, times: 1 });
    for (let pressed = 1; pressed <= presses; pressed += 1) {
      await send(order);
      await waitFor(() => expect(sent()).toBe(Math.min(pressed, calls)));
      if (isOffline && pressed === 1) addFault(sandbox.world, { isCutOff: true });
      await waitFor(() => expect(screen.queryByText('加载中')).toBeNull());
      await waitFor(() => expect(failures).toHaveBeenCalledTimes(Math.min(pressed, presses - 1)));
      clearFaults(sandbox.world);
    }
    await waitFor(() => expect(isDone(order)).toBe(true));
    expect([sent(), walletOf(sandbox.world, buyer).money]).toEqual([calls, money]);
  });
});

it.each([
  [
    'its goods were taken out of',
    (pieces: Piece[]) => {
      const earlier = { status: PACKAGE_GOOD_STATUS.refundCancel, applyId: '7' };
      for (const piece of pieces) Object.assign(piece, earlier);
    },
  ],
  [
    'is about other goods',
    (pieces: Piece[]) => {
      const earlier = { status: PACKAGE_GOOD_STATUS.refunding, applyStatus: APPLY_STATUS.refunding, applyId: '7' };
      Object.assign(pieces[0] ?? {}, earlier);
    },
  ],
])('a refund that is refused is not taken for an earlier one that %s', async (_what, refundBefore) => {
  const order = orderIn(PACKAGE_STATUS.paid);
  refundBefore(order.parcels[0]?.pieces ?? []);
  show(<RefundConfirmScreen {...route('ROUTES_REFUND_CONFIRM', await chosenOf(order, refundable))} />);
  await press('原因');
  await press('档口缺货');
  const opened = vi.spyOn(Navigator, 'to').mockReturnValue();
  addFault(sandbox.world, { on: 'refund.apply', code: 90000, msg: '代发正在打包', times: 1 });
  await press('确定');
  await screen.findByText('代发正在打包');
  await press('确定');
  await waitFor(() => expect(applicationsOf(order)).toBe(2));
  expect(opened).not.toHaveBeenCalledWith('ROUTES_REFUND_DETAIL', { id: '7' });
});

it('all of 60 pieces can be applied for', async () => {
  const all = Array.from({ length: 60 }, (_, id) => ({ id: String(id) }));
  const pageOf = ({ page = 1 }: { page?: number }) => ({
    items: all.slice((Number(page) - 1) * 50, Number(page) * 50),
    pageCount: 2,
    total: 60,
  });
  sandbox.answer(apiMap.warehouse.getPackageDetails, pageOf as never);
  expect((await fetchPieces('1')).map(({ id }) => id)).toEqual(all.map(({ id }) => id));
});
