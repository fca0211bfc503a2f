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
import { useEffect, type ComponentType } from 'react';
import { Easing } from 'react-native';
import { noteNewSight } from '../../components/overlay/secondTap';
import { Navigator } from '../navigation/Navigator';
import { linking } from './linking';
import { ScreenErrorBoundary } from './ScreenErrorBoundary';

const Stack = createStackNavigator();

const theme: NavigationTheme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: 'transparent' } };

const slide = { animation: 'timing', config: { duration: 300, easing: Easing.bezier(0.2, 0, 0, 1) } } as const;

const screenOptions: StackNavigationOptions = {
  headerShown: false,
  cardStyleInterpolator: CardStyleInterpolators.forHorizontalIOS,
  gestureDirection: 'horizontal',
  transitionSpec: { open: slide, close: slide },
  // Keeps the place of the list underneath.
  detachPreviousScreen: false,
  cardStyle: { flex: 1, backgroundColor: 'transparent' },
};

type ScreenClass = ComponentType & { navigationOptions?: StackNavigationOptions };

/** A screen of the stack behind its own error boundary, telling the Navigator when it moves in and out. */
const guarded = (Screen: ComponentType<object>) => {
  const Guarded = (props: StackScreenProps<ParamListBase>) => {
    const { navigation } = props;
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
      <ScreenErrorBoundary>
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

/** The navigation stack with every screen of the route table. Built once. */
export const createApp = () => {
  const screens = Navigator.stacks.map(({ name, screen }) => ({ name, screen, Guarded: guarded(screen) }));
  return (
    <NavigationContainer
      ref={Navigator.stackNavigation}
      theme={theme}
      linking={linking}
      documentTitle={{ enabled: false }}
      onStateChange={watchScreen}
    >
      <Stack.Navigator initialRouteName={Navigator.configs?.entryRoute} screenOptions={screenOptions}>
        {screens.map(({ name, screen, Guarded }) => (
          <Stack.Screen
            key={name}
            name={name}
            component={Guarded}
            options={(screen as ScreenClass).navigationOptions}
          />
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  );
};
