import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import type { ComponentType } from 'react';
import { beforeEach, describe, expect, it } from 'vitest';
import { accountOfScenario } from '@/sandbox/world/accounts';
import { addFault, clearFaults } from '@/sandbox/world/faults';
import { allRefunds, applyRefund } from '@/sandbox/world/trade/afterSale/refunds';
import { applyReturn } from '@/sandbox/world/trade/afterSale/returns';
import type { Order, Parcel, Piece } from '@/sandbox/world/trade/Order';
import { ordersOf } from '@/sandbox/world/trade/orderBook';
import { clock } from '@/tests/clock';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { Navigator } from '@/framework/navigation/Navigator';
import { currentPage } from '@/framework/navigation/Page';
import { PACKAGE_STATUS } from '@/utils/order/orderStatus';
import { fetchPieces, groupPieces } from './choose/pieceGroups';
import { finishApplication } from './parts/finishApplication';
import { applyForRefund } from './refund/applyForRefund';
import RefundConfirmScreen from './refund/RefundConfirmScreen';
import { applyForReturn } from './return/applyForReturn';

const sandbox = startSandbox();
clock.hurry();
let orders: Order[];

beforeEach(() => {
  signInAs(sandbox, 'buyer-full');
  const buyer = accountOfScenario(sandbox.world, 'buyer-full');
  if (!buyer) throw new Error('No buyer');
  orders = ordersOf(sandbox.world, buyer);
});

/** With three pieces to apply for. */
const parcelIn = (status: PACKAGE_STATUS) => {
  const order = orders.find(({ type, parcels }) => type === 1 && parcels[0]?.status === status);
  const parcel = order?.parcels[0];
  if (!parcel || parcel.pieces.length < 3) throw new Error('No such package');
  return { order, parcel, pieces: parcel.pieces.slice(0, 3) };
};

interface Kind {
  call: string;
  from: PACKAGE_STATUS;
  apply: (order: Order, parcel: Parcel, pieces: readonly Piece[], reason: string) => Promise<{ id: string }>;
  applyElsewhere: (order: Order, parcel: Parcel, pieces: readonly Piece[], reason: string) => unknown;
}

const idsOf = (pieces: readonly Piece[]): string[] => pieces.map(({ id }) => id);
const description = '';

const kinds: Record<string, Kind> = {
  refund: {
    call: 'refund.apply',
    from: PACKAGE_STATUS.paid,
    apply: ({ id }, { id: packageID }, pieces, initiateReason) =>
      applyForRefund(id, { packageID, detailIDs: idsOf(pieces), initiateReason, description }),
    applyElsewhere: (order, parcel, pieces, reason) =>
      applyRefund(sandbox.world, { order, parcel, pieces, reason, description }),
  },
  return: {
    call: 'return.apply',
    from: PACKAGE_STATUS.shipped,
    apply: ({ id }, { id: packageID }, pieces, reason) =>
      applyForReturn(id, { packageID, detailIDs: idsOf(pieces), reason, description, requestVideo: false }),
    applyElsewhere: (order, parcel, pieces, reason) =>
      applyReturn(sandbox.world, { order, parcel, pieces, reason, description, hasVideo: false }),
  },
};

describe.each(Object.entries(kinds))('a %s of three pieces', (_kind, { call, from, apply, applyElsewhere }) => {
  it.each([
    { what: 'one of them', count: 1, reason: '其他原因' },
    { what: 'all, for another reason', count: 3, reason: '质量问题' },
  ])('is refused where another phone has applied for $what', async ({ count, reason }) => {
    const { order, parcel, pieces } = parcelIn(from);
    applyElsewhere(order, parcel, pieces.slice(0, count), reason);
    await expect(apply(order, parcel, pieces, '其他原因')).rejects.toThrow('请勿重复提交');
  });

  it('that was carried out unheard isn’t taken for one with another reason', async () => {
    const { order, parcel, pieces } = parcelIn(from);
    addFault(sandbox.world, { on: call, isCutOff: true, times: 1 });
    addFault(sandbox.world, { on: 'order.detail', isCutOff: true });
    await expect(apply(order, parcel, pieces, '其他原因')).rejects.toThrow('不会重复提交');
    clearFaults(sandbox.world);
    for (const _press of [1, 2])
      await expect(apply(order, parcel, pieces, '质量问题')).rejects.toThrow('内容与这次不同');
    expect(new Set(pieces.map(({ applyId }) => applyId)).size).toBe(1);
  });
});

const Stack = createStackNavigator();
const Empty = () => null;

const openStack = (screens: Record<string, unknown>): void =>
  void render(
    <Root>
      <NavigationContainer ref={Navigator.stackNavigation}>
        <Stack.Navigator screenOptions={{ animation: 'none', headerShown: false }}>
          {Object.entries(screens).map(([name, Screen]) => (
            <Stack.Screen key={name} name={name} component={Screen as ComponentType} />
          ))}
        </Stack.Navigator>
      </NavigationContainer>
    </Root>,
  );

it('a sent form doesn’t stay open beneath the next page when the answer comes while it still opens', async () => {
  openStack({ ROUTES_MAIN: Empty, ROUTES_RETURN_DETAIL: Empty, ROUTES_RETURN_CONFIRM: Empty });
  act(() => Navigator.to('ROUTES_RETURN_CONFIRM', {} as never));
  const next = () => Navigator.to('ROUTES_RETURN_DETAIL', { id: '1' } as never);
  await act(() => finishApplication(currentPage(), '1', next));
  const names = () => Navigator.getNavigationState().routes?.map(({ name }) => name);
  await waitFor(() => expect(names()).toEqual(['ROUTES_MAIN', 'ROUTES_RETURN_DETAIL']));
});

it('a late refund leaves the form of the next one open, with what was typed', async () => {
  const { order, parcel } = parcelIn(PACKAGE_STATUS.paid);
  const groups = groupPieces(await fetchPieces(parcel.id));
  const screens = {
    ROUTES_MAIN: Empty,
    ROUTES_REFUND_GOODS_SELECT: Empty,
    ROUTES_REFUND_CONFIRM: RefundConfirmScreen,
    ROUTES_REFUND_DETAIL: Empty,
  };
  openStack(screens);
  const move = async (go: () => void): Promise<void> => {
    act(go);
    await act(async () => Navigator.onTransitionEnd());
  };
  const fillIn = async (index: number, reason: string): Promise<void> => {
    const details = groups.slice(index, index + 1);
    const chosen = { orderId: order.id, packageId: parcel.id, teamId: 421, details };
    await move(() => Navigator.to('ROUTES_REFUND_CONFIRM', chosen));
    fireEvent.click(await screen.findByText('原因'));
    fireEvent.click(await screen.findByText(reason));
    await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  };
  const before = allRefunds(sandbox.world).length;
  await move(() =>
    Navigator.to('ROUTES_REFUND_GOODS_SELECT', { type: 'apply', orderId: order.id, packageId: parcel.id }),
  );
  await fillIn(0, '档口缺货');
  addFault(sandbox.world, { on: 'refund.apply', delay: 9, isCutOff: true, times: 1 });
  addFault(sandbox.world, { on: 'order.detail', delay: 9 });
  fireEvent.click(screen.getByText('确定'));
  await waitFor(() => expect(allRefunds(sandbox.world)).toHaveLength(before + 1));
  await move(() => Navigator.back());
  await fillIn(1, '其他原因');
  await screen.findByText('申请已提交');
  expect(Navigator.getNavigationState().routes?.at(-1)?.name).toBe('ROUTES_REFUND_CONFIRM');
  expect(screen.getByText('其他原因')).toBeTruthy();
});
