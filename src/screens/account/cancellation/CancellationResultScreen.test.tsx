import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, screen, waitFor } from '@testing-library/react';
import type { ComponentType } from 'react';
import { expect, it } from 'vitest';
import { startSandbox } from '../../../../tests/sandbox/startSandbox';
import { Navigator } from '../../../framework/navigation/Navigator';
import CancellationResultScreen from './CancellationResultScreen';
import { ECancellationState } from './obstacles';

const Stack = createStackNavigator();
const Blank = () => null;

startSandbox();

it('never goes back to the screens of a cancelled account', async () => {
  const routes = [
    { name: 'ROUTES_MAIN' },
    { name: 'ROUTES_USER_SETTING_PAGE' },
    { name: 'ROUTES_CANCELLATION_RESULT', params: { code: ECancellationState.OK } },
  ];
  render(
    <NavigationContainer ref={Navigator.stackNavigation} initialState={{ index: 2, routes }}>
      <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
        <Stack.Screen name="ROUTES_MAIN" component={Blank} />
        <Stack.Screen name="ROUTES_USER_SETTING_PAGE" component={Blank} />
        <Stack.Screen name="ROUTES_CANCELLATION_RESULT" component={CancellationResultScreen as ComponentType} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  expect(screen.queryByLabelText('返回')).toBeNull();
  act(() => void Navigator.onHardwareBackPress());
  await waitFor(() => expect(Navigator.getNavigationState().routes?.map(({ name }) => name)).toEqual(['ROUTES_MAIN']));
});
