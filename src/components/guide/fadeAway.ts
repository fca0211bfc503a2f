import { Animated, Easing, Platform } from 'react-native';

/** How the full-screen pages of the start leave. */
export const fadeAway = (value: Animated.Value, toValue: number): Animated.CompositeAnimation =>
  Animated.timing(value, {
    toValue,
    duration: 800,
    easing: Easing.bezier(0.68, -0.15, 0.265, 1.55),
    useNativeDriver: Platform.OS !== 'web',
  });
