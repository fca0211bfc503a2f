import type { ReactNode } from 'react';
import { Animated } from 'react-native';
import * as Theme from '../theme/Theme';
import { SEARCH_BAND_HEIGHT } from './searchBandHeight';

interface Props {
  /** The scroll position of the list below, which begins under the whole header. */
  scrollY: Animated.Value | Animated.AnimatedAddition<number>;
  /** Scrolls away first. */
  band: ReactNode;
  /** Stays at the top, such as tabs and filters. */
  children?: ReactNode;
}

/**
 * Floats over the top of a list, and its search bar scrolls away with the first rows. The parent needs `overflow:
 * 'hidden'`.
 */
export const SlidingHead = ({ scrollY, band, children }: Props) => {
  const translateY = scrollY.interpolate({
    inputRange: [0, SEARCH_BAND_HEIGHT],
    outputRange: [0, -SEARCH_BAND_HEIGHT],
    extrapolate: 'clamp',
  });
  return (
    <Animated.View style={[styles.head, { transform: [{ translateY }] }]}>
      {band}
      {children}
    </Animated.View>
  );
};

const styles = Theme.createStyle({
  head: Theme.overTop,
});
