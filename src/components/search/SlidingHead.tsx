import type { ReactNode } from 'react';
import { Animated } from 'react-native';
import * as Theme from '../theme/Theme';
import { SEARCH_BAND_HEIGHT } from './searchBandHeight';

interface Props {
  /** How far the list below is scrolled. The list begins under the whole head. */
  scrollY: Animated.Value | Animated.AnimatedAddition<number>;
  /** Slides away first. */
  band: ReactNode;
  /** Stays at the top: tabs, filters. */
  children?: ReactNode;
}

/** Floats over the top of a list whose search band goes with its first rows. Its place needs `overflow: 'hidden'`. */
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
