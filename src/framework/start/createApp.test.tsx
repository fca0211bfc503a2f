import type * as Library from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react';
import { useEffect, useState, type ComponentProps } from 'react';
import { BackHandler, Text } from 'react-native';
import { afterAll, afterEach, beforeEach, expect, it, vi } from 'vitest';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Navigator } from '../navigation/Navigator';
import { createApp } from './createApp';
import { tabsReady, markTabsReady } from './tabsReady';

const library = '@react-navigation/native';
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
