/*
 * Runs `Screen`, `CommonHeader` and `Layer` in rendered trees to check headers, touches, going
 * back and caught errors. The store is rebuilt before each test and spies are restored after it,
 * since both are shared by the whole file. The navigation test connects `Navigator` to a real
 * stack, so that header button, hardware key and swipe option can be followed while pages come and
 * go.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render } from '@testing-library/react';
import { useState } from 'react';
import { Text } from 'react-native';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Navigator } from '@/framework/navigation/Navigator';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { CommonHeader } from './CommonHeader';
import { Layer } from './Layer';
import { Screen } from './Screen';

const OPEN_CARD = STATEKEYS.ITEMS_LIST_ACTIVE_ITEM;

beforeEach(() => {
  new Store({ state: { items: {} } });
});

afterEach(() => vi.restoreAllMocks());

it('draws a header when asked for', () => {
  // The queries search the whole document, where earlier renders of the same test remain, so the
  // case without a header has to come first.
  expect(render(<Screen />).queryByLabelText('返回')).toBeNull();
  expect(render(<Screen headerTransparent />).getByLabelText('返回')).toBeTruthy();
  // `Screen` spreads `headerProps` after its own title, so '月榜' replaces '排行榜'.
  const { getByRole } = render(<Screen headerTitle="排行榜" headerProps={{ title: '月榜' }} />);
  expect(getByRole('heading').textContent).toBe('月榜');
});

it('closes the open card once when a finger moves', () => {
  Screen.setActiveValue(OPEN_CARD, 'goods-1');
  const { getByText } = render(
    <Screen responsive targetStateKey={OPEN_CARD}>
      <Text>列表</Text>
    </Screen>,
  );
  // Installed after `setActiveValue`, which itself goes through `Store.update` and would otherwise
  // be counted too.
  const update = vi.spyOn(Store, 'update');
  const touches = [{ identifier: 0, target: getByText('列表') }];
  fireEvent.touchStart(getByText('列表'), { touches, changedTouches: touches });
  const move = () => fireEvent.touchMove(getByText('列表'), { touches, changedTouches: touches });
  move();
  // The second move finds the key already empty, so `clearOnMove` skips the update and the count
  // stays at 1.
  move();
  expect(Store.get(OPEN_CARD)).toBe('');
  expect(update).toHaveBeenCalledTimes(1);
});

it('calls back after going back, also where it leaves that to the screen', () => {
  const steps: string[] = [];
  vi.spyOn(Navigator, 'back').mockImplementation(() => void steps.push('navigator'));
  const onBackPress = () => steps.push('screen');
  fireEvent.click(render(<CommonHeader onBackPress={onBackPress} />).getByLabelText('返回'));
  // The first header is still in the document, so the last match is the button of this one.
  fireEvent.click(
    render(<CommonHeader stopNavigateBack onBackPress={onBackPress} />)
      .getAllByLabelText('返回')
      .at(-1)!,
  );
  // The first click adds 'navigator' and then 'screen'; the second, with `stopNavigateBack`, adds
  // only 'screen'.
  expect(steps).toEqual(['navigator', 'screen', 'screen']);
});

it('does in place of going back what its page wants, while that is in sight', () => {
  const Stack = createStackNavigator();
  const swipes: Record<string, boolean | undefined> = {};
  const ask = vi.fn();
  let save = (): void => undefined;
  const Form = () => {
    const [isChanged, setIsChanged] = useState(true);
    // Reassigned at every render, which lets the test change the form's state from outside.
    save = () => setIsChanged(false);
    return <Screen headerTitle="改价" onBack={isChanged ? ask : undefined} />;
  };
  // With index 1 the form starts on top of the main page, so there is a page to go back to.
  const routes = ['ROUTES_MAIN', 'ROUTES_SHOP_PRICE_MODIFY'].map((name) => ({ name }));
  const { getByLabelText } = render(
    <NavigationContainer ref={Navigator.stackNavigation} initialState={{ index: 1, routes }}>
      <Stack.Navigator
        screenOptions={{ animation: 'none', headerShown: false }}
        screenLayout={({ children, options, route }) => {
          // Keeps the latest gesture option of each route, which `OwnBack` changes through
          // `setOptions`.
          swipes[route.name] = options.gestureEnabled;
          return children;
        }}
      >
        <Stack.Screen name="ROUTES_MAIN" component={Layer} />
        <Stack.Screen name="ROUTES_SHOP_PRICE_MODIFY" component={Form} />
        <Stack.Screen name="ROUTES_HELP_CENTER" component={Layer} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Reports the end of the transition by hand after each step. `act` applies the resulting renders
  // and effects before the next expectation.
  const move = (go: () => void): void =>
    act(() => {
      go();
      Navigator.onTransitionEnd();
    });

  fireEvent.click(getByLabelText('返回'));
  // The elements are evaluated from left to right, so the count includes the key press beside it:
  // one click and one key press make 2.
  expect([Navigator.onHardwareBackPress(), ask.mock.calls.length, swipes]).toEqual([
    true,
    2,
    { ROUTES_MAIN: undefined, ROUTES_SHOP_PRICE_MODIFY: false },
  ]);
  move(() => Navigator.to('ROUTES_HELP_CENTER'));
  // The form is still mounted but covered by another page, so the key must not reach `ask` and the
  // count stays at 2.
  expect([Navigator.onHardwareBackPress(), ask.mock.calls.length]).toEqual([false, 2]);
  move(() => Navigator.back());
  expect([Navigator.onHardwareBackPress(), ask.mock.calls.length]).toEqual([true, 3]);
  act(save);
  // Once saved, `onBack` is undefined and the guard unmounts: the key is no longer handled, and
  // its cleanup has set the gesture back to undefined.
  expect([Navigator.onHardwareBackPress(), swipes.ROUTES_SHOP_PRICE_MODIFY]).toEqual([false, undefined]);
});

it('keeps a failure inside its layer and tries again at the next render', () => {
  // React reports the caught error and `componentDidCatch` traces it; both would clutter the test
  // output.
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  vi.spyOn(console, 'trace').mockImplementation(() => undefined);
  let isBroken = true;
  const Chart = () => {
    if (isBroken) throw new Error('没有数据');
    return '走势';
  };
  // A function, because React may skip rendering when it is given the identical element again, and
  // the layer would get no second try.
  const page = () => (
    <>
      <Layer>
        <Chart />
      </Layer>
      其余
    </>
  );
  const { container, rerender } = render(page());
  expect(container.textContent).toBe('其余');
  isBroken = false;
  rerender(page());
  expect(container.textContent).toBe('走势其余');
});
