import { memo, useEffect, useRef, useState } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';
import { hasNativeDriver, isMotionReduced } from '../overlay/motion';
import * as Theme from '../theme/Theme';
import { BaseBubble } from './BaseBubble';

export interface NumberBubbleProps {
  count?: number;
  style?: StyleProp<ViewStyle>;
}

const HIGHEST = 99;

/** A badge with a count, such as unread messages. It grows for a moment when it changes. */
export const NumberBubble = memo(function NumberBubble({ count = 0, style }: NumberBubbleProps) {
  const [swelling] = useState(() => new Animated.Value(0));
  const shown = useRef(count);
  useEffect(() => {
    if (shown.current === count) return;
    shown.current = count;
    if (isMotionReduced()) return;
    swelling.setValue(0);
    Animated.timing(swelling, {
      toValue: 1,
      duration: Theme.motion.badge,
      easing: Easing.out(Easing.ease),
      useNativeDriver: hasNativeDriver,
      isInteraction: false,
    }).start();
  }, [count, swelling]);
  const scale = swelling.interpolate({ inputRange: [0, 0.5, 1], outputRange: [1, 1.25, 1] });
  const text = count > HIGHEST ? `${HIGHEST}+` : String(count);
  return <BaseBubble text={text} style={[style, { transform: [{ scale }] }]} />;
});
