import { useState } from 'react';
import type { Animated } from 'react-native';

/** How the header's parts follow the page. */
const fadesOf = (scrollY: Animated.Value, way: number) => ({
  /** Comes over the whole way. */
  appear: scrollY.interpolate({ inputRange: [0, way], outputRange: [0, 1], extrapolate: 'clamp' }),
  /** Goes until the middle, where the look changes, and comes again. */
  change: scrollY.interpolate({ inputRange: [0, way / 2, way], outputRange: [1, 0, 1], extrapolate: 'clamp' }),
});

export const useFades = (scrollY: Animated.Value, way: number) => useState(() => fadesOf(scrollY, way))[0];
