import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { clock } from '../../../../tests/clock';
import { signInAs } from '../../../../tests/sandbox/signInAs';
import { startSandbox } from '../../../../tests/sandbox/startSandbox';
import { Navigator } from '../../../framework/navigation/Navigator';
import type { Move } from '../../../framework/navigation/ScreenParams';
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

it.each<[string, Move[], string, number | undefined]>([
  ['the page of the order that was bought again', [order('OLD', 1)], 'NEW', -1],
  ['a stall above that page', [order('OLD', 1), stall], 'NEW', -1],
  ['its own page, on the tab of a package', [order('NEW', 1)], 'NEW', 1],
])('shows the paid order where it was paid from %s', async (_where, below, orderId, tab) => {
  signInAs(sandbox, 'buyer-full');
  const names = new Set(['ROUTES_MAIN', 'ROUTES_PAYMENT_CENTER_ENTRY', 'ROUTES_PAYMENT_CENTER_RESULT']);
  for (const [name] of [order(''), stall]) names.add(name);
  render(
    <NavigationContainer ref={Navigator.stackNavigation}>
      <Stack.Navigator screenOptions={{ animation: 'none' }}>
        {[...names].map((name) => (
          <Stack.Screen key={name} name={name} component={Empty} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const paying = { tradeId: '1', due: { kind: 'orders', ids: ['NEW'] } } as const;
  for (const move of [
    ...below,
    ['ROUTES_PAYMENT_CENTER_ENTRY', paying] as Move,
    ['ROUTES_PAYMENT_CENTER_RESULT', paying] as Move,
  ]) {
    act(() => Navigator.to(...move));
    act(() => Navigator.onTransitionEnd());
  }
  await act(async () => {
    await continueAfterPayment(paying.due, {});
    await vi.advanceTimersByTimeAsync(1000);
  });
  const [, shown, ...others] = Navigator.getNavigationState().routes ?? [];
  expect(others).toEqual([]);
  expect(shown).toMatchObject({ name: 'ROUTES_ORDER_DETAIL', params: { orderId, defaultFocusPackageIndex: tab } });
});
