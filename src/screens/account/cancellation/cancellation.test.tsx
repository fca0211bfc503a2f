import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import type { ComponentType } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { accountOfScenario } from '@/sandbox/world/accounts';
import { addFault, clearFaults } from '@/sandbox/world/faults';
import { clock } from '@/tests/clock';
import { signInAs } from '@/tests/sandbox/signInAs';
import { refuse } from '@/tests/sandbox/TestSandbox';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { apiMap } from '@/framework/api/apiMap';
import { Navigator } from '@/framework/navigation/Navigator';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import CancellationNoticeScreen from './CancellationNoticeScreen';
import CancellationResultScreen from './CancellationResultScreen';
import { ECancellationState } from './obstacles';

const Stack = createStackNavigator();
const Blank = () => null;

const sandbox = startSandbox();
clock.hurry();

const open = (name: string, params?: object): void => {
  const routes = [{ name: 'ROUTES_MAIN' }, { name: 'ROUTES_USER_SETTING_PAGE' }, { name, params }];
  render(
    <Root>
      <NavigationContainer ref={Navigator.stackNavigation} initialState={{ index: 2, routes }}>
        <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
          <Stack.Screen name="ROUTES_MAIN" component={Blank} />
          <Stack.Screen name="ROUTES_USER_SETTING_PAGE" component={Blank} />
          <Stack.Screen name="ROUTES_CANCELLATION_NOTICE" component={CancellationNoticeScreen} />
          <Stack.Screen name="ROUTES_CANCELLATION_RESULT" component={CancellationResultScreen as ComponentType} />
        </Stack.Navigator>
      </NavigationContainer>
    </Root>,
  );
};

const stack = () => Navigator.getNavigationState().routes?.map(({ name }) => name);
const account = () => accountOfScenario(sandbox.world, 'empty-account');

beforeEach(() => {
  vi.spyOn(console, 'warn').mockReturnValue();
  signInAs(sandbox, 'empty-account');
});

it('never goes back to the screens of a cancelled account', async () => {
  open('ROUTES_CANCELLATION_RESULT', { code: ECancellationState.OK });
  expect(screen.queryByLabelText('返回')).toBeNull();
  await waitFor(() => {
    act(() => void Navigator.onHardwareBackPress());
    expect(stack()).toEqual(['ROUTES_MAIN']);
  });
});

it('cancels no account whose owner has gone back before it was asked for', async () => {
  open('ROUTES_CANCELLATION_NOTICE');
  addFault(sandbox.world, { on: 'shop', delay: 0.2 });
  fireEvent.click(screen.getByText('确认注销'));
  await waitFor(() => expect(sandbox.countOf(apiMap.seller.shopList)).toBe(1));
  act(() => Navigator.back());
  await waitFor(() => expect(Store.get(STATEKEYS.USER_SHOP_LIST)).toEqual([]));
  await act(() => new Promise((resolve) => setTimeout(resolve, 300)));
  expect([sandbox.countOf(apiMap.user.deregister), stack()?.at(-1)]).toEqual([0, 'ROUTES_USER_SETTING_PAGE']);
});

it.each([
  ['its own code', []],
  ['a bare status', [{ on: 'passportv2.info', status: 401 }]],
])('finds out by %s whether the account is gone when the answer is lost', async (_how, refusals) => {
  open('ROUTES_CANCELLATION_NOTICE');
  const { world } = sandbox;
  addFault(world, { on: 'deregister', isCutOff: true });
  addFault(world, { on: 'passportv2.info', isCutOff: true });
  fireEvent.click(screen.getByText('确认注销'));
  await screen.findByText(/还不知道有没有成功/);
  expect([account(), stack()?.at(-1)]).toEqual([undefined, 'ROUTES_CANCELLATION_NOTICE']);

  clearFaults(world);
  for (const refusal of refusals) addFault(world, refusal);
  fireEvent.click(screen.getByText('确认注销'));
  await screen.findByText('注销成功');
  await waitFor(() => expect(Store.get(STATEKEYS.USER_INFO)).toEqual({}));
  expect(sandbox.countOf(apiMap.user.deregister)).toBe(1);
});

it('calls no account cancelled whose login has ended long after the request was lost', async () => {
  open('ROUTES_CANCELLATION_NOTICE');
  const { world } = sandbox;
  addFault(world, { on: 'deregister', isDropped: true });
  addFault(world, { on: 'passportv2.info', isCutOff: true });
  fireEvent.click(screen.getByText('确认注销'));
  await screen.findByText(/还不知道有没有成功/);

  clearFaults(world);
  sandbox.answer(apiMap.user.getUserInfo, refuse('请先登录', 90401));
  sandbox.answer(apiMap.user.deregister, refuse('请先登录', 90401));
  vi.setSystemTime(Date.now() + 3_600_000);
  fireEvent.click(screen.getByText('确认注销'));
  await act(() => new Promise((resolve) => setTimeout(resolve, 10_000)));
  expect([stack()?.at(-1), screen.queryByText('注销成功')]).toEqual(['ROUTES_CANCELLATION_NOTICE', null]);
});
