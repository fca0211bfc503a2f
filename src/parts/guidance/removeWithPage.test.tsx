import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { Root } from '@/components/overlay/Root';
import { Navigator } from '@/framework/navigation/Navigator';
import { Store } from '@/framework/store/Store';
import { checkMoreEntryNoti } from './placedTips';
import { tipKeys } from './tipKeys';

const Stack = createStackNavigator();
const Empty = () => null;

it('goes with its page, unseen, and stays while that only learns something', async () => {
  render(
    <Root>
      <NavigationContainer ref={Navigator.stackNavigation}>
        <Stack.Navigator screenOptions={{ animation: 'none' }}>
          <Stack.Screen name="ROUTES_MAIN" component={Empty} />
          <Stack.Screen name="ROUTES_ADDRESS_LIST" component={Empty} />
        </Stack.Navigator>
      </NavigationContainer>
    </Root>,
  );
  let check: Promise<boolean> | undefined;
  act(() => void (check = checkMoreEntryNoti()));
  act(() => Navigator.setParams({ from: 'push' }));
  expect(screen.getByLabelText('更多功能在这里')).toBeTruthy();
  act(() => Navigator.to('ROUTES_ADDRESS_LIST'));
  expect(screen.queryByLabelText('更多功能在这里')).toBeNull();
  expect(await check).toBe(false);
  expect(Store.get(tipKeys.moreEntry)).toBeFalsy();
  Navigator.onTransitionEnd();
});
