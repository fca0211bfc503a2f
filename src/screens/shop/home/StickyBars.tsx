import { useMemo, type ReactNode } from 'react';
import { Animated, type LayoutChangeEvent } from 'react-native';
import * as Theme from '@/components/theme/Theme';

interface Props {
  scrollY: Animated.Value;
  /** Height of what stands above these bars in the list and scrolls away first. */
  top: number;
  height: number;
  onLayout: (event: LayoutChangeEvent) => void;
  children: ReactNode;
}

/** Slide away when the list is scrolled down and return as soon as it is scrolled up. */
export const StickyBars = ({ scrollY, top, height, onLayout, children }: Props) => {
  const translateY = useMemo(() => {
    const belowTop = scrollY.interpolate({
      inputRange: [top, top + 1],
      outputRange: [0, 1],
      extrapolateLeft: 'clamp',
      extrapolateRight: 'extend',
    });
    const offset = scrollY.interpolate({ inputRange: [0, top || 1], outputRange: [top, 0], extrapolate: 'clamp' });
    return Animated.subtract(offset, Animated.diffClamp(belowTop, 0, height || 1));
  }, [scrollY, top, height]);
  return (
    <Animated.View onLayout={onLayout} style={[styles.bars, { transform: [{ translateY }] }]}>
      {children}
    </Animated.View>
  );
};

const styles = Theme.createStyle({ bars: { position: 'absolute', top: 0, left: 0, right: 0 } });
