import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator, type StackScreenProps } from '@react-navigation/stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import type { ComponentType } from 'react';
import type { ParamListBase } from '@react-navigation/native';
import { expect, it } from 'vitest';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Navigator } from '@/framework/navigation/Navigator';
import OrderSearchEntryScreen from './OrderSearchEntryScreen';
import OrderSearchResultScreen from './OrderSearchResultScreen';

const sandbox = startSandbox();
const Stack = createStackNavigator();

/** As in the app, a screen that is opened for another thing begins anew. */
const fresh = (Screen: ComponentType) => (props: StackScreenProps<ParamListBase>) => (
  <Screen key={Navigator.resetCountOf(props.route.key)} {...props} />
);
const Entry = fresh(OrderSearchEntryScreen as ComponentType);

it('clearing the results leads back to an empty field for the same search', async () => {
  signInAs(sandbox, 'buyer-full');
  render(
    <NavigationContainer ref={Navigator.stackNavigation}>
      <Stack.Navigator screenOptions={{ animation: 'none', headerShown: false }}>
        <Stack.Screen name="ROUTES_ORDER_SEARCH_ENTRY" component={Entry} />
        <Stack.Screen name="ROUTES_ORDER_SEARCH_RESULT" component={OrderSearchResultScreen as ComponentType} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  fireEvent.click(screen.getByLabelText('搜索订单编号/订单号，更换'));
  fireEvent.click(screen.getByText('货号'));
  const field = (): HTMLInputElement => screen.getByPlaceholderText('搜索货号');
  for (const keyword of ['A207', 'B1']) {
    fireEvent.change(field(), { target: { value: keyword } });
    fireEvent.keyDown(field(), { key: 'Enter' });
    await screen.findByLabelText(`${keyword}，修改搜索内容`);
    act(() => Navigator.onTransitionEnd());
    fireEvent.click(screen.getAllByLabelText('清除').at(-1) as HTMLElement);
    await waitFor(() => expect(screen.queryByLabelText(`${keyword}，修改搜索内容`)).toBeNull());
    act(() => Navigator.onTransitionEnd());
    expect(field().value).toBe('');
  }
});
