import { memo, useLayoutEffect, useState, type ReactNode } from 'react';
import { Animated, View, type LayoutChangeEvent, type StyleProp, type ViewStyle } from 'react-native';
import { hasNativeDriver, isMotionReduced } from '../overlay/motion';
import * as Theme from '../theme/Theme';

export interface SkeletonProps {
  style?: StyleProp<ViewStyle>;
  onLayout?: (event: LayoutChangeEvent) => void;
  children?: ReactNode;
}

/** Content that comes sooner never shows its shapes. */
const PATIENCE = 150;
const BREATH = 600;

/** When the last shapes went. Those that take their place in the same moment are there at once. */
let goneAt = 0;
const HANDOVER = 100;

const to = (value: Animated.Value, toValue: number, duration: number) =>
  Animated.timing(value, { toValue, duration, useNativeDriver: hasNativeDriver, isInteraction: false });

/** A loop begins each time with the value that it was made with: so appearing has one of its own. */
const createBreath = () => {
  const presence = new Animated.Value(0);
  const breath = new Animated.Value(1);
  const appearance = Animated.sequence([Animated.delay(PATIENCE), to(presence, 1, 0)]);
  const breathing = Animated.loop(Animated.sequence([to(breath, 0.55, BREATH), to(breath, 1, BREATH)]));
  return {
    opacity: Animated.multiply(presence, breath),
    start: () => {
      const begin = Date.now();
      const isHandover = begin - goneAt < HANDOVER;
      if (isHandover) presence.setValue(1);
      else appearance.start();
      if (!isMotionReduced()) breathing.start();
      return () => {
        appearance.stop();
        breathing.stop();
        if (isHandover || Date.now() - begin > PATIENCE) goneAt = Date.now();
      };
    },
  };
};

/** Holds the grey shapes that stand where content will be, and lets them breathe. */
export const Skeleton = memo(function Skeleton({ style, onLayout, children }: SkeletonProps) {
  const [{ opacity, start }] = useState(createBreath);
  // Before the next frame: shapes that follow others mustn't miss one.
  useLayoutEffect(start, [start]);
  return (
    <Animated.View aria-hidden onLayout={onLayout} style={[style, { opacity }]}>
      {children}
    </Animated.View>
  );
});

/** The place of a picture. */
export const SkeletonBlock = memo(function SkeletonBlock({ style }: { style?: StyleProp<ViewStyle> }) {
  return <View style={[styles.block, style]} />;
});

const styles = Theme.createStyle({
  block: { width: 40, height: 40, borderRadius: 3, backgroundColor: Theme.companions.picture_ground },
});
