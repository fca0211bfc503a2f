import { act, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { Text } from 'react-native';
import { expect, it } from 'vitest';
import { startSandbox } from '../../../tests/sandbox/startSandbox';
import { Navigator } from '../navigation/Navigator';
import { createApp } from './createApp';
import { tabsStand, tellTabsStand } from './tabsStand';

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

it('shows the order that a screen is opened for, also where it lies further down with another', async () => {
  const routeConfigMap = {
    ROUTES_MAIN: { screen: Empty },
    ROUTES_ORDER_DETAIL: { screen: Opened },
    ROUTES_NOTIFICATION: { screen: Empty },
  };
  const { configs } = Navigator;
  new Navigator({ routeConfigMap: routeConfigMap as never, entryRoute: 'ROUTES_MAIN', TabRouteMap: {} });
  try {
    tellTabsStand();
    render(createApp());
    await act(() => tabsStand);
    await move(() => Navigator.to('ROUTES_ORDER_DETAIL', { orderId: '1' }));
    await move(() => Navigator.to('ROUTES_NOTIFICATION'));
    await move(() => Navigator.to('ROUTES_ORDER_DETAIL', { orderId: '2' }));
    expect(screen.getByText('订单2')).toBeTruthy();
    await move(() => Navigator.to('ROUTES_NOTIFICATION'));
    await move(() => Navigator.back('ROUTES_ORDER_DETAIL', { orderId: '3' }));
    // Whoever goes back brings something for the screen as it is.
    expect(screen.getByText('订单2')).toBeTruthy();
  } finally {
    if (configs) new Navigator(configs);
  }
});
