import { memo, useEffect, useState, type ReactNode } from 'react';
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

const breathe = (opacity: Animated.Value): Animated.CompositeAnimation => {
  const to = (toValue: number, duration: number) =>
    Animated.timing(opacity, { toValue, duration, useNativeDriver: hasNativeDriver, isInteraction: false });
  const appearance = [Animated.delay(PATIENCE), to(1, 0)];
  if (isMotionReduced()) return Animated.sequence(appearance);
  return Animated.sequence([...appearance, Animated.loop(Animated.sequence([to(0.55, BREATH), to(1, BREATH)]))]);
};

/** Holds the grey shapes that stand where content will be, and lets them breathe. */
export const Skeleton = memo(function Skeleton({ style, onLayout, children }: SkeletonProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const breathing = breathe(opacity);
    breathing.start();
    return () => breathing.stop();
  }, [opacity]);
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
