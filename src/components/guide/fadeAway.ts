import { Animated, Easing, Platform } from 'react-native';

/** The closing animation of the full-screen pages at the start. */
export const fadeAway = (value: Animated.Value, toValue: number): Animated.CompositeAnimation =>
  Animated.timing(value, {
    toValue,
    duration: 800,
    easing: Easing.bezier(0.68, -0.15, 0.265, 1.55),
    useNativeDriver: Platform.OS !== 'web',
  });
