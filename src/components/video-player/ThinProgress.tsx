import { Animated, View, type ColorValue } from 'react-native';
import * as Theme from '../theme/Theme';

interface ThinProgressProps {
  /** From 0 to 1. */
  progress: number;
  height?: number;
  color?: ColorValue;
  opacity: Animated.AnimatedInterpolation<number>;
}

/** The progress of the video while the controls are hidden. */
export const ThinProgress = ({ progress, height = 4, color = '#e1261b', opacity }: ThinProgressProps) => (
  <Animated.View pointerEvents="none" style={[styles.bar, { height, opacity }]}>
    <View style={{ height, width: `${progress * 100}%`, backgroundColor: color }} />
  </Animated.View>
);

const styles = Theme.createStyle({
  bar: { position: 'absolute', bottom: 0, left: 0, right: 0 },
});
