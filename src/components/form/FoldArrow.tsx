/*
 * Turns an arrow by half a circle with one animated value, 0 when folded and 1 when open.
 */
import { useEffect, useState } from 'react';
import { Animated, Platform } from 'react-native';
import { GLYPHS } from '../icon/GLYPHS';
import { ZIcon } from '../icon/ZIcon';
import * as Theme from '../theme/Theme';

/** Points down while something is folded, and turns when it opens. */
export function FoldArrow({ isOpen }: { isOpen: boolean }) {
  // Begins at its resting value, so an arrow that mounts open doesn't turn: the first effect
  // animates from 1 to 1.
  const [turn] = useState(() => new Animated.Value(isOpen ? 1 : 0));
  useEffect(() => {
    // Browsers have no native animation driver.
    Animated.timing(turn, {
      toValue: isOpen ? 1 : 0,
      duration: Theme.motion.fold,
      easing: Theme.motion.curve,
      useNativeDriver: Platform.OS !== 'web',
    }).start();
  }, [isOpen, turn]);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '180deg'] });
  return (
    <Animated.View style={{ transform: [{ rotate }] }}>
      <ZIcon type={GLYPHS.fold} size={12} color={Theme.color_secondary} />
    </Animated.View>
  );
}
