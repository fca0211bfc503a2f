import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { beforeEach, describe, expect, it } from 'vitest';
import { accountOfScenario, type Account } from '../../../sandbox/world/accounts';
import { addFault } from '../../../sandbox/world/faults';
import type { Order } from '../../../sandbox/world/trade/Order';
import { ordersOf } from '../../../sandbox/world/trade/orderBook';
import { beginOrders } from '../../../sandbox/world/trade/stories/beginOrders';
import { walletOf } from '../../../sandbox/world/wallets';
import { signInAs } from '../../../tests/sandbox/signInAs';
import { startSandbox } from '../../../tests/sandbox/startSandbox';
import { Root } from '../../components/overlay/Root';
import { ORDER_STATUS, PACKAGE_STATUS } from '../../utils/order/orderStatus';
import { fetchPieces, groupPieces } from './afterSale/choose/pieceGroups';
import RefundConfirmScreen from './afterSale/refund/RefundConfirmScreen';
import ReturnConfirmScreen from './afterSale/return/ReturnConfirmScreen';
import { cancelOrder, confirmReceipt } from './actions/orderActions';
import { takeWaybillEarly } from './actions/takeWaybillEarly';
import { getOrderDetail } from '../../utils/order/getOrderDetail';

const sandbox = startSandbox();
let buyer: Account;

beforeEach(() => {
  signInAs(sandbox, 'buyer-full');
  buyer = accountOfScenario(sandbox.world, 'buyer-full') as Account;
  beginOrders(sandbox.world, buyer);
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

const chosenOf = async ({ id: orderId, parcels }: Order) => {
  const packageId = parcels[0]?.id ?? '';
  const details = groupPieces(await fetchPieces(packageId)).slice(0, 1);
  return { orderId, packageId, teamId: 421, details };
};

const applicationsOf = ({ parcels }: Order): number =>
  new Set(parcels.flatMap(({ pieces }) => pieces.map(({ applyId }) => applyId)).filter((id) => id !== '0')).size;

const route = <Params,>(name: string, params: Params) => ({ route: { key: name, name, params } });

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
      for (const pkg of order.pkgs) void takeWaybillEarly(order, pkg);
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
      await press('原因');
      await press('档口缺货');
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
      await press('原因');
      await press('质量问题');
    },
    send: () => press('提交并支付'),
    isDone: (order) => applicationsOf(order) === 1,
  },
];

describe.each(roads)('$what', ({ call, from, source, open, send, isDone }) => {
  it.each([
    { moment: 'before the server has it', fault: { status: 502 }, tries: 2 },
    { moment: 'after the server has taken it', fault: { isCutOff: true }, tries: 1 },
  ])('happens once although its request is lost $moment', async ({ fault, tries }) => {
    const order = orderIn(from, source);
    const { money } = walletOf(sandbox.world, buyer);
    const sent = (): number => sandbox.calls.filter((name) => name.includes(call)).length;
    await open(order);
    addFault(sandbox.world, { ...fault, on: call, times: 1 });
    for (let tried = 1; tried <= tries; tried += 1) {
      await send(order);
      await waitFor(() => expect(sent()).toBe(tried));
      await waitFor(() => expect(screen.queryByText('加载中')).toBeNull());
    }
    await waitFor(() => expect(isDone(order)).toBe(true));
    expect([sent(), walletOf(sandbox.world, buyer).money]).toEqual([tries, money]);
  });
});
