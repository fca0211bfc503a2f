import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { ApiClient } from '@/framework/api/ApiClient';
import { Navigator } from '@/framework/navigation/Navigator';
import { currentPage } from '@/framework/navigation/Page';
import { Request } from '@/framework/session/Request';

const sandbox = startSandbox();
const Stack = createStackNavigator();
const Empty = () => null;
const names = ['ROUTES_MAIN', 'ROUTES_USER_BALANCE', 'ROUTES_USER_LOGIN', 'ROUTES_USER_BIND_UP', 'ROUTES_USER_CHARGE'];

const top = (): string | undefined => Navigator.getNavigationState().routes?.at(-1)?.name;
const pass = (milliseconds: number): Promise<unknown> => act(() => vi.advanceTimersByTimeAsync(milliseconds));

const go = async (move: () => void): Promise<void> => {
  act(move);
  await pass(1000);
};

/** What a press does that the platform refuses without a login. */
const open = async (): Promise<string> => {
  const page = currentPage();
  try {
    await ApiClient.pay.getAccountInfo();
    page.to('ROUTES_USER_CHARGE');
    return 'done';
  } catch {
    return 'failed';
  }
};

it.each([
  ['goes on once a phone is bound as well', true],
  ['ends with a login that is closed before that', false],
])('a press that needed a login %s', async (_case, isBound) => {
  render(
    <NavigationContainer ref={Navigator.stackNavigation}>
      <Stack.Navigator screenOptions={{ animation: 'none' }}>
        {names.map((name) => (
          <Stack.Screen key={name} name={name} component={Empty} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await go(() => Navigator.to('ROUTES_USER_BALANCE'));
  const end = open();
  await vi.waitFor(() => expect(top()).toBe('ROUTES_USER_LOGIN'));
  await pass(1000);
  // Signed in by an account without a phone.
  signInAs(sandbox, 'buyer-full');
  await go(() => Navigator.to('ROUTES_USER_BIND_UP' as 'ROUTES_USER_BALANCE'));
  if (!isBound) void Request.iSession?.clearSession();
  act(() => Navigator.back('ROUTES_USER_BALANCE'));
  await pass(2000);
  expect(await end).toBe(isBound ? 'done' : 'failed');
  expect(top()).toBe(isBound ? 'ROUTES_USER_CHARGE' : 'ROUTES_USER_BALANCE');
});
