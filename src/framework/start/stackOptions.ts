import { CardStyleInterpolators, type StackNavigationOptions } from '@react-navigation/stack';
import { Easing, Platform } from 'react-native';

const slide = { animation: 'timing', config: { duration: 300, easing: Easing.bezier(0.2, 0, 0, 1) } } as const;

/** How all screens of the stack come and go. The benchmarks' yardstick moves in the same way. */
export const stackOptions: StackNavigationOptions = {
  headerShown: false,
  cardStyleInterpolator: CardStyleInterpolators.forHorizontalIOS,
  gestureDirection: 'horizontal',
  transitionSpec: { open: slide, close: slide },
  // Phones render only the visible screen; in the browser, a list that is removed from the page loses its scroll
  // position.
  detachPreviousScreen: Platform.OS !== 'web',
  cardStyle: { flex: 1, backgroundColor: 'transparent' },
};
