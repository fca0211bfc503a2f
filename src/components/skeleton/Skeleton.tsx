/*
 * Keeps grey placeholder shapes invisible until useSkeletonDelay reports that loading has taken a
 * while, then shows them. Skeleton also lets its opacity pulse from then on, while SkeletonPage
 * reveals its children without a pulse of its own and is labelled as a progress bar for screen
 * readers.
 */
import { memo, useEffect, useState, type ReactNode } from 'react';
import { Animated, View, type LayoutChangeEvent, type StyleProp, type ViewStyle } from 'react-native';
import { hasNativeDriver, isMotionReduced } from '../overlay/motion';
import * as Theme from '../theme/Theme';
import { useSkeletonDelay } from './useSkeletonDelay';

export interface SkeletonProps {
  style?: StyleProp<ViewStyle>;
  onLayout?: (event: LayoutChangeEvent) => void;
  children?: ReactNode;
}

const BREATH = 600;

const breatheWith = (value: Animated.Value): Animated.CompositeAnimation => {
  // As an interaction, an endless loop would hold back work queued to run after interactions.
  const to = (toValue: number) =>
    Animated.timing(value, { toValue, duration: BREATH, useNativeDriver: hasNativeDriver, isInteraction: false });
  return Animated.loop(Animated.sequence([to(0.55), to(1)]));
};

/** A container for grey placeholder shapes, with a pulsing animation. */
export const Skeleton = memo(function Skeleton({ style, onLayout, children }: SkeletonProps) {
  const isShown = useSkeletonDelay();
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => {
    // With reduced motion the value stays at 1, so the shapes are visible but still.
    if (!isShown || isMotionReduced()) return undefined;
    const breathing = breatheWith(opacity);
    breathing.start();
    return () => breathing.stop();
  }, [isShown, opacity]);
  // Opacity hides the shapes but keeps their layout, so onLayout reports a size even during the
  // delay.
  return (
    <Animated.View aria-hidden onLayout={onLayout} style={[style, { opacity: isShown ? opacity : 0 }]}>
      {children}
    </Animated.View>
  );
});

/** For shapes with backgrounds of their own, which appear together with them. */
export const SkeletonPage = ({ style, children }: Omit<SkeletonProps, 'onLayout'>) => (
  <View accessible role="progressbar" aria-label="加载中" style={[style, !useSkeletonDelay() && styles.unseen]}>
    {children}
  </View>
);

/** A placeholder for a picture. */
export const SkeletonBlock = memo(function SkeletonBlock({ style }: { style?: StyleProp<ViewStyle> }) {
  return <View style={[styles.block, style]} />;
});

const styles = Theme.createStyle({
  unseen: { opacity: 0 },
  block: { width: 40, height: 40, borderRadius: 3, backgroundColor: Theme.companions.picture_ground },
});
