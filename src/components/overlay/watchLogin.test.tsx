import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { beforeEach, expect, it } from 'vitest';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Navigator } from '@/framework/navigation/Navigator';
import { ImageViewer } from '../viewer/ImageViewer';
import { Alert } from './Alert';
import { DrawerTop } from './DrawerTop';
import { Modal } from './Modal';
import { openSheet } from './openSheet';
import { Root } from './Root';
import { Toast } from './Toast';
import { TopView } from './TopView';

const sandbox = startSandbox();
const Stack = createStackNavigator();
const Empty = () => null;
const names = ['ROUTES_MAIN', 'ROUTES_ADDRESS_EDIT', 'ROUTES_USER_LOGIN'];

const go = (move: () => unknown): Promise<void> =>
  act(async () => {
    move();
    await new Promise((resolve) => setTimeout(resolve, 30));
    Navigator.onTransitionEnd();
  });
const openLogin = (): Promise<void> => go(() => Navigator.to('ROUTES_USER_LOGIN'));
const isInReach = (name: RegExp): boolean =>
  [...screen.queryAllByText(name), ...screen.queryAllByLabelText(name)].some((view) => !view.closest('[inert]'));

beforeEach(async () => {
  signInAs(sandbox, 'buyer-full');
  render(
    <Root>
      <NavigationContainer ref={Navigator.stackNavigation}>
        <Stack.Navigator screenOptions={{ animation: 'none' }}>
          {names.map((name) => (
            <Stack.Screen key={name} name={name} component={Empty} />
          ))}
        </Stack.Navigator>
      </NavigationContainer>
    </Root>,
  );
  await go(() => Navigator.to('ROUTES_ADDRESS_EDIT'));
});

const overlays: [string, () => unknown][] = [
  ['drawer', () => DrawerTop.show({ drawerHeight: 200, content: <Text>配送至</Text> })],
  ['sheet', () => openSheet({ useRNModal: true }, () => <Text>配送至</Text>)],
  ['question that has to be answered', () => Alert.alert({ title: '配送至' })],
  ['list of choices', () => Modal.showAction('配送至', '', [{ text: '拍照' }])],
  ['picture', () => ImageViewer.open({ imageUrls: [{ url: 'https://example.com/1.jpg' }] })],
  ['blocking toast', () => Toast.loading('配送至', 0)],
];
const isOpen = (): boolean => isInReach(/配送至|图片 1/);

it.each(overlays)('a %s makes room for the login, and is there again after it', async (_name, open) => {
  await go(open);
  expect(isOpen()).toBe(true);
  await openLogin();
  expect(isOpen()).toBe(false);

  // What the login shows itself is in reach, and so is its way back.
  await go(() => TopView.set({ name: 'agreement', element: <Text>请阅读并同意</Text> }));
  expect(isInReach(/请阅读并同意/)).toBe(true);
  expect(Navigator.onHardwareBackPress()).toBe(false);

  await go(() => Navigator.back());
  expect(isOpen()).toBe(true);
  expect(Navigator.onHardwareBackPress()).toBe(true);
});

it.each(overlays)('the back key closes the login, not a %s that opened in the same moment', async (_name, open) => {
  await go(() => {
    open();
    Navigator.to('ROUTES_USER_LOGIN');
  });
  // On Android, a sheet is drawn only after the transition.
  await go(() => undefined);
  expect(isOpen()).toBe(false);
  expect(Navigator.onHardwareBackPress()).toBe(false);

  await go(() => Navigator.back());
  expect(isOpen()).toBe(true);
  expect(Navigator.onHardwareBackPress()).toBe(true);
});

it.each<[string, () => unknown]>([
  ['who has left its page', () => Navigator.back('ROUTES_MAIN')],
  [
    'who signs in in place of somebody else',
    () => {
      signInAs(sandbox, 'buyer-long');
      Navigator.back();
    },
  ],
])('nothing comes back for those %s', async (_case, close) => {
  const answer = openSheet({}, () => <Text>配送至</Text>);
  await openLogin();
  await go(close);
  expect(TopView.elements).toEqual([]);
  expect(await answer).toBeUndefined();
});
