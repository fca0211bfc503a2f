import type { ReactNode } from 'react';
import { Animated } from 'react-native';
import { isMotionReduced } from '@/components/overlay/motion';
import * as Theme from '@/components/theme/Theme';
import type { ScrollEvent } from '@/parts/list/AnimatedScroller';
import { monotonicNow } from '@/platform/monotonicClock';

const HEIGHT = 44.5;
/** Folding moves the list by the bar's height, so scroll events are ignored for this many milliseconds. */
const IGNORED_SCROLL_TIME = 500;

/** Whether the bar above the lists is hidden: scrolling down hides it, scrolling up shows it again. */
export class Folding {
  readonly progress = new Animated.Value(0);
  private isFolded = false;
  private lastOffset = 0;
  private foldedAt = 0;

  onScroll = ({ nativeEvent }: ScrollEvent): void => {
    const offset = Math.max(0, nativeEvent.contentOffset.y);
    const distance = offset - this.lastOffset;
    this.lastOffset = offset;
    if (distance === 0 || monotonicNow() - this.foldedAt < IGNORED_SCROLL_TIME) return;
    this.fold(distance > 0 && offset > HEIGHT);
  };

  /** Called when another list is shown. */
  open = (): void => this.fold(false);

  private fold(isFolded: boolean): void {
    if (isFolded === this.isFolded) return;
    this.isFolded = isFolded;
    this.foldedAt = monotonicNow();
    const toValue = isFolded ? 1 : 0;
    if (isMotionReduced()) this.progress.setValue(toValue);
    else Animated.spring(this.progress, { toValue, useNativeDriver: false, overshootClamping: true }).start();
  }
}

export const FoldingBar = ({ folding, children }: { folding: Folding; children: ReactNode }) => {
  const interpolate = (outputRange: [number, number]) =>
    folding.progress.interpolate({ inputRange: [0, 1], outputRange, extrapolate: 'clamp' });
  const animatedStyle = {
    height: interpolate([HEIGHT, 0]),
    opacity: interpolate([1, 0]),
    transform: [{ translateY: interpolate([0, -10]) }],
  };
  return <Animated.View style={[styles.bar, animatedStyle]}>{children}</Animated.View>;
};

const styles = Theme.createStyle({
  bar: {
    ...Theme.borderStyle.border_bottom_shallow,
    overflow: 'hidden',
    backgroundColor: Theme.color_background,
  },
});
