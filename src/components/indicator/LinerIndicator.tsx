import { useEffect, useState } from 'react';
import { Animated, Easing, View } from 'react-native';
import { hasNativeDriver, isMotionReduced } from '../overlay/motion';
import * as Theme from '../theme/Theme';

export interface LinerIndicatorProps {
  width: number;
  /** The number of positions. */
  length: number;
  index: number;
}

/** A thin track with a bar that slides between positions. */
export const LinerIndicator = ({ width, length, index }: LinerIndicatorProps) => {
  const [translateX] = useState(() => new Animated.Value(0));
  const barWidth = Math.floor(width / length);
  useEffect(() => {
    Animated.timing(translateX, {
      toValue: index * barWidth,
      duration: isMotionReduced() ? 0 : 200,
      easing: Easing.linear,
      useNativeDriver: hasNativeDriver,
      isInteraction: false,
    }).start();
  }, [translateX, index, barWidth]);
  return (
    <View style={[styles.track, { width }]}>
      <Animated.View style={[styles.bar, { width: barWidth, transform: [{ translateX }] }]} />
    </View>
  );
};

const styles = Theme.createStyle({
  track: { height: 2, backgroundColor: Theme.color_background_gray },
  bar: { height: 2, backgroundColor: Theme.alpha(Theme.color_default_font, 0.45) },
});
