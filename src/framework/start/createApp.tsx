import {
  DefaultTheme,
  NavigationContainer,
  type ParamListBase,
  type Theme as NavigationTheme,
} from '@react-navigation/native';
import { createStackNavigator, type StackNavigationOptions, type StackScreenProps } from '@react-navigation/stack';
import { useEffect, useState, type ComponentType } from 'react';
import { Platform } from 'react-native';
import { recordViewChange } from '@/components/overlay/secondTap';
import { Navigator } from '../navigation/Navigator';
import { linking } from './linking';
import { ScreenErrorBoundary } from './ScreenErrorBoundary';
import { stackOptions } from './stackOptions';
import { tabsReady } from './tabsReady';

const Stack = createStackNavigator();

const theme: NavigationTheme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: 'transparent' } };

type ScreenClass = ComponentType & { navigationOptions?: StackNavigationOptions };

/** Wraps a screen of the stack in its own error boundary, and reports its transitions to the Navigator. */
const withErrorBoundary = (Screen: ComponentType<object>) => {
  const Guarded = (props: StackScreenProps<ParamListBase>) => {
    const { navigation, route } = props;
    useEffect(() => {
      const stops = [
        navigation.addListener('transitionStart', Navigator.onTransitionStart),
        navigation.addListener('transitionEnd', Navigator.onTransitionEnd),
      ];
      return () => {
        stops.forEach((stop) => stop());
        // A card that is removed during its transition reports no end.
        Navigator.onTransitionEnd();
      };
    }, [navigation]);
    return (
      <ScreenErrorBoundary key={Navigator.resetCountOf(route.key)}>
        <Screen {...props} />
      </ScreenErrorBoundary>
    );
  };
  return Guarded;
};

let currentScreenKey: string | undefined;

/** The state also changes with a screen's parameters, which doesn't count as a new screen. */
const onNavigationChange = (): void => {
  const screen = Navigator.stackNavigation.getCurrentRoute()?.key;
  if (screen !== currentScreenKey) recordViewChange();
  currentScreenKey = screen;
};

/** In the browser an address may name the first screen. */
const isOpenedByAddress = (): boolean => Platform.OS === 'web' && location.pathname !== '/';

const toScreens = (isEntry: boolean) =>
  Navigator.stacks
    .filter(({ name }) => (name === Navigator.configs?.entryRoute) === isEntry)
    .map(({ name, screen }) => (
      <Stack.Screen
        key={name}
        name={name}
        component={withErrorBoundary(screen)}
        options={(screen as ScreenClass).navigationOptions}
      />
    ));

/**
 * The navigation stack with every screen of the route table. Until the tabs are mounted, it contains only the first
 * screen.
 */
const Screens = () => {
  const [entry] = useState(() => toScreens(true));
  const [others, setOthers] = useState(() => (isOpenedByAddress() ? toScreens(false) : undefined));

  useEffect(() => void tabsReady.then(() => setOthers((known) => known ?? toScreens(false))), []);

  return (
    <Stack.Navigator initialRouteName={Navigator.configs?.entryRoute} screenOptions={stackOptions}>
      {entry}
      {others}
    </Stack.Navigator>
  );
};

const App = () => {
  // React Native calls the last listener first. The container adds its own after the first screens are mounted, and
  // that one would close a screen that handles the back button itself.
  useEffect(() => Navigator.backHandlerAndroid(), []);
  return (
    <NavigationContainer
      ref={Navigator.stackNavigation}
      theme={theme}
      linking={linking}
      documentTitle={{ enabled: false }}
      onStateChange={onNavigationChange}
    >
      <Screens />
    </NavigationContainer>
  );
};

/** Built once. */
export const createApp = () => <App />;
