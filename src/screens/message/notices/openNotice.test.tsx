import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react';
import { expect, it } from 'vitest';
import type { NotificationMessage } from '../../../framework/api/records/notice';
import { Navigator } from '../../../framework/navigation/Navigator';
import { openNotice } from './openNotice';

const Stack = createStackNavigator();
const Empty = () => null;

it('shows the refund that a notice is about, though the page of another one lies below', async () => {
  render(
    <NavigationContainer ref={Navigator.stackNavigation}>
      <Stack.Navigator screenOptions={{ animation: 'none' }}>
        {['ROUTES_MAIN', 'ROUTES_REFUND_DETAIL', 'ROUTES_NOTIFICATION_MESSAGE_PAGE'].map((name) => (
          <Stack.Screen key={name} name={name} component={Empty} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const move = async (step: () => unknown): Promise<void> => {
    await act(async () => void step());
    act(() => Navigator.onTransitionEnd());
  };
  const extra_param = { app_redirect_type: 'refund_return', applyType: 'refund', apply_id: '8' } as const;
  await move(() => Navigator.to('ROUTES_REFUND_DETAIL', { id: '7' }));
  await move(() => Navigator.to('ROUTES_NOTIFICATION_MESSAGE_PAGE', { type: 'appOrderNotice' }));
  await move(() => openNotice({ id: 1, extra_param } as NotificationMessage));
  const opened = Navigator.getNavigationState().routes?.map(({ params }) => (params as { id?: string })?.id);
  expect(opened).toEqual([undefined, '7', undefined, '8']);
});
