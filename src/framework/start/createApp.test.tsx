import type * as Library from '@react-navigation/native';
import type * as StackLibrary from '@react-navigation/stack';
import { act, render, screen } from '@testing-library/react';
import { useEffect, useState, type ComponentProps } from 'react';
import { BackHandler, Text } from 'react-native';
import { afterAll, afterEach, beforeEach, expect, it, vi } from 'vitest';
import { startSandbox } from '../../../tests/sandbox/startSandbox';
import { Navigator } from '../navigation/Navigator';
import { createApp } from './createApp';
import { tabsReady, markTabsReady } from './tabsReady';

const library = '@react-navigation/native';
const stackLibrary = '@react-navigation/stack';
/** Once more, with the phones' container: the browser's knows no back key. */
const phones = './createApp.tsx?phones';

startSandbox();

/** Says what it was opened with, as screens do that read their parameters once. */
const Opened = ({ route }: { route?: { params?: { orderId?: string } } }) => {
  const [first] = useState(route?.params?.orderId);
  return <Text>{`订单${first}`}</Text>;
};
const Empty = () => null;

const move = (go: () => void) =>
  act(async () => {
    go();
    Navigator.onTransitionEnd();
  });

const { configs } = Navigator;

beforeEach(() => {
  const routeConfigMap = {
    ROUTES_MAIN: { screen: Empty },
    ROUTES_ORDER_DETAIL: { screen: Opened },
    ROUTES_NOTIFICATION: { screen: Empty },
  };
  new Navigator({ routeConfigMap: routeConfigMap as never, entryRoute: 'ROUTES_MAIN', TabRouteMap: {} });
});

afterEach(() => {
  if (configs) new Navigator(configs);
});

afterAll(() => {
  vi.doUnmock(library);
  vi.doUnmock(stackLibrary);
});

it('shows the order that a screen is opened for, also where it lies further down with another', async () => {
  markTabsReady();
  render(createApp());
  await act(() => tabsReady);
  await move(() => Navigator.to('ROUTES_ORDER_DETAIL', { orderId: '1' }));
  await move(() => Navigator.to('ROUTES_NOTIFICATION'));
  await move(() => Navigator.to('ROUTES_ORDER_DETAIL', { orderId: '2' }));
  expect(screen.getByText('订单2')).toBeTruthy();
  await move(() => Navigator.to('ROUTES_NOTIFICATION'));
  await move(() => Navigator.back('ROUTES_ORDER_DETAIL', { orderId: '3' }));
  // Whoever goes back brings something for the screen as it is.
  expect(screen.getByText('订单2')).toBeTruthy();
});

it('asks the screen that keeps the back key for itself before the navigation leaves it', async () => {
  const listeners: Parameters<typeof BackHandler.addEventListener>[1][] = [];
  vi.spyOn(BackHandler, 'addEventListener').mockImplementation((_name, listener) => {
    listeners.push(listener);
    return { remove: () => void listeners.splice(listeners.indexOf(listener), 1) };
  });
  const leaveScreen = vi.fn(() => true);
  vi.doMock(library, async (load) => {
    const original = await load<typeof Library>();
    const NavigationContainer = (props: ComponentProps<typeof original.NavigationContainer>) => {
      useEffect(() => BackHandler.addEventListener('hardwareBackPress', leaveScreen).remove, []);
      return <original.NavigationContainer {...props} />;
    };
    return { ...original, NavigationContainer };
  });
  const onPhones = (await import(phones)) as { createApp: typeof createApp };

  const { unmount } = render(onPhones.createApp());
  const stay = vi.fn();
  Navigator.addBackHandler('payment', stay);
  // Phones ask the last to listen first.
  listeners.findLast((listener) => listener({} as never));
  Navigator.deleteBackHandler('payment');
  expect([stay.mock.calls.length, leaveScreen.mock.calls.length]).toEqual([1, 0]);
  unmount();
  expect(listeners).toEqual([]);
});

it('takes no swipe on a screen whose back key has something to do, and takes it again afterwards', async () => {
  let swipes: Record<string, boolean | undefined> = {};
  vi.doMock(stackLibrary, async (load) => {
    const original = await load<typeof StackLibrary>();
    const Stack = original.createStackNavigator();
    const Watched = (props: ComponentProps<typeof Stack.Navigator>) => (
      <Stack.Navigator
        {...props}
        screenLayout={({ children, options, route }) => {
          swipes = { ...swipes, [route.name]: options.gestureEnabled };
          return children;
        }}
      />
    );
    return { ...original, createStackNavigator: () => ({ Navigator: Watched, Screen: Stack.Screen }) };
  });
  const { createApp: createWatched } = (await import('./createApp.tsx?watched' as string)) as {
    createApp: typeof createApp;
  };
  markTabsReady();
  render(createWatched());
  await act(() => tabsReady);
  await move(() => Navigator.to('ROUTES_ORDER_DETAIL', { orderId: '1' }));
  act(() => void Navigator.addBackHandler('payment', vi.fn()));
  await move(() => Navigator.to('ROUTES_NOTIFICATION'));
  expect(swipes).toMatchObject({ ROUTES_ORDER_DETAIL: false, ROUTES_NOTIFICATION: undefined });
  act(() => Navigator.deleteBackHandler('payment'));
  expect(swipes.ROUTES_ORDER_DETAIL).toBeUndefined();
});
