import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react';
import type { ComponentType } from 'react';
import { expect, it, vi } from 'vitest';
import { clock } from '@/tests/clock';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { apiMap } from '@/framework/api/apiMap';
import { Navigator } from '@/framework/navigation/Navigator';
import type { Move } from '@/framework/navigation/ScreenParams';
import PaymentCenterResultScreen from '../PaymentCenterResultScreen';
import { continueAfterPayment } from './afterPayment';

const sandbox = startSandbox();
clock.hurry();

const Stack = createStackNavigator();
const Empty = () => null;

const order = (orderId: string, defaultFocusPackageIndex?: number): Move => [
  'ROUTES_ORDER_DETAIL',
  { orderId, defaultFocusPackageIndex },
];
const stall: Move = ['ROUTES_SHOP_DETAIL', { id: 42003 }];

const openStack = async (moves: Move[], Result: unknown = Empty): Promise<void> => {
  signInAs(sandbox, 'buyer-full');
  const names = new Set(['ROUTES_MAIN', ...moves.map(([name]) => name), 'ROUTES_ORDER_DETAIL', 'ROUTES_CART']);
  render(
    <NavigationContainer ref={Navigator.stackNavigation}>
      <Stack.Navigator screenOptions={{ animation: 'none' }}>
        {[...names].map((name) => (
          <Stack.Screen
            key={name}
            name={name}
            component={name === 'ROUTES_PAYMENT_CENTER_RESULT' ? (Result as ComponentType) : Empty}
          />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
  for (const move of moves) await go(() => Navigator.to(...move));
};

const pass = (seconds: number): Promise<unknown> => act(() => vi.advanceTimersByTimeAsync(seconds * 1000));

const go = async (move: () => void): Promise<void> => {
  act(move);
  await pass(1);
};

const payment = { tradeId: '1', due: { kind: 'orders', ids: ['NEW'] } } as const;
const paying: Move[] = [
  ['ROUTES_PAYMENT_CENTER_ENTRY', payment],
  ['ROUTES_PAYMENT_CENTER_RESULT', payment],
];

const stack = () => (Navigator.getNavigationState().routes ?? []).map(({ name }) => name);

it('leaves people where a link has led them, and goes on when they come back to the result', async () => {
  sandbox.answer(apiMap.pay.getTrade, () => ({ id: '1', status: 2, money: 1 }) as never);
  await openStack([stall, ...paying], PaymentCenterResultScreen);
  await go(() => Navigator.to('ROUTES_CART'));
  await pass(20);
  expect(stack().at(-1)).toBe('ROUTES_CART');
  await go(() => Navigator.back());
  await pass(5);
  expect(stack()).toEqual(['ROUTES_MAIN', stall[0], 'ROUTES_ORDER_DETAIL']);
});

it.each<[string, Move[], string, number | undefined]>([
  ['the page of the order that was bought again', [order('OLD', 1)], 'NEW', -1],
  ['a stall above that page', [order('OLD', 1), stall], 'NEW', -1],
  ['its own page, on the tab of a package', [order('NEW', 1)], 'NEW', 1],
])('shows the paid order where it was paid from %s', async (_where, below, orderId, tab) => {
  await openStack([...below, ...paying]);
  await act(async () => {
    await continueAfterPayment(payment.due, {});
    await vi.advanceTimersByTimeAsync(1000);
  });
  const [, shown, ...others] = Navigator.getNavigationState().routes ?? [];
  expect(others).toEqual([]);
  expect(shown).toMatchObject({ name: 'ROUTES_ORDER_DETAIL', params: { orderId, defaultFocusPackageIndex: tab } });
});
