import {
  DefaultTheme,
  NavigationContainer,
  type ParamListBase,
  type Theme as NavigationTheme,
} from '@react-navigation/native';
import {
  CardStyleInterpolators,
  createStackNavigator,
  type StackNavigationOptions,
  type StackScreenProps,
} from '@react-navigation/stack';
import { useEffect, useState, useSyncExternalStore, type ComponentType } from 'react';
import { Easing, Platform } from 'react-native';
import { noteNewSight } from '../../components/overlay/secondTap';
import { readBackScreens, watchBackScreens } from '../navigation/backHandlers';
import { Navigator } from '../navigation/Navigator';
import { linking } from './linking';
import { ScreenErrorBoundary } from './ScreenErrorBoundary';
import { tabsStand } from './tabsStand';

const Stack = createStackNavigator();

const theme: NavigationTheme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: 'transparent' } };

const slide = { animation: 'timing', config: { duration: 300, easing: Easing.bezier(0.2, 0, 0, 1) } } as const;

const screenOptions: StackNavigationOptions = {
  headerShown: false,
  cardStyleInterpolator: CardStyleInterpolators.forHorizontalIOS,
  gestureDirection: 'horizontal',
  transitionSpec: { open: slide, close: slide },
  // Phones draw only the screen in sight; in the browser, a list that is taken out of the page forgets its place.
  detachPreviousScreen: Platform.OS !== 'web',
  cardStyle: { flex: 1, backgroundColor: 'transparent' },
};

type ScreenClass = ComponentType & { navigationOptions?: StackNavigationOptions };

/** A screen of the stack behind its own error boundary, telling the Navigator when it moves in and out. */
const guarded = (Screen: ComponentType<object>) => {
  const Guarded = (props: StackScreenProps<ParamListBase>) => {
    const { navigation, route } = props;
    useEffect(() => {
      const stops = [
        navigation.addListener('transitionStart', Navigator.onTransitionStart),
        navigation.addListener('transitionEnd', Navigator.onTransitionEnd),
      ];
      return () => {
        stops.forEach((stop) => stop());
        // A card that is taken away in the middle of its move reports no end.
        Navigator.onTransitionEnd();
      };
    }, [navigation]);
    return (
      <ScreenErrorBoundary key={Navigator.turnOf(route.key)}>
        <Screen {...props} />
      </ScreenErrorBoundary>
    );
  };
  return Guarded;
};

let shown: string | undefined;

/** Parameters change too: that shows nothing new. */
const watchScreen = (): void => {
  const screen = Navigator.stackNavigation.getCurrentRoute()?.key;
  if (screen !== shown) noteNewSight();
  shown = screen;
};

/** In the browser an address may name the first screen. */
const isOpenedByAddress = (): boolean => Platform.OS === 'web' && location.pathname !== '/';

/** Whoever takes the back key has something to do before the screen goes: a swipe would leave that out. */
const toOptions =
  ({ navigationOptions }: ScreenClass) =>
  ({ route }: { route: { key: string } }): StackNavigationOptions =>
    readBackScreens().split(' ').includes(route.key)
      ? { ...navigationOptions, gestureEnabled: false }
      : { ...navigationOptions };

const toScreens = (isEntry: boolean) =>
  Navigator.stacks
    .filter(({ name }) => (name === Navigator.configs?.entryRoute) === isEntry)
    .map(({ name, screen }) => (
      <Stack.Screen key={name} name={name} component={guarded(screen)} options={toOptions(screen as ScreenClass)} />
    ));

/**
 * The navigation stack with every screen of the route table. Nobody can open another than the first before the tabs
 * stand: till then there is only that one.
 */
const Screens = () => {
  const [entry] = useState(() => toScreens(true));
  const [others, setOthers] = useState(() => (isOpenedByAddress() ? toScreens(false) : undefined));

  // Their options are read again.
  useSyncExternalStore(watchBackScreens, readBackScreens);

  useEffect(() => void tabsStand.then(() => setOthers((known) => known ?? toScreens(false))), []);

  return (
    <Stack.Navigator initialRouteName={Navigator.configs?.entryRoute} screenOptions={screenOptions}>
      {entry}
      {others}
    </Stack.Navigator>
  );
};

const App = () => {
  // The last to listen is asked first. The container does so after its first screens stand, and would leave a screen
  // that keeps the key for itself.
  useEffect(() => Navigator.backHandlerAndroid(), []);
  return (
    <NavigationContainer
      ref={Navigator.stackNavigation}
      theme={theme}
      linking={linking}
      documentTitle={{ enabled: false }}
      onStateChange={watchScreen}
    >
      <Screens />
    </NavigationContainer>
  );
};

/** Built once. */
export const createApp = () => <App />;
