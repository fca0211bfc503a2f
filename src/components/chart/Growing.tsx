import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';
import { hasNativeDriver, isMotionReduced } from '../overlay/motion';

interface Props {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** The corner or point that stays in place. */
  from: 'bottom left' | 'center' | 'left';
  easing?: (value: number) => number;
  delay?: number;
}

/**
 * Makes a drawing grow to its size when it is first shown. Only one layer is animated, however complex the drawing is.
 */
export const Growing = ({ children, style, from, easing = Easing.out(Easing.quad), delay = 0 }: Props) => {
  const [size] = useState(() => new Animated.Value(isMotionReduced() ? 1 : 0));
  useEffect(() => {
    const growth = Animated.timing(size, {
      toValue: 1,
      duration: 500,
      delay,
      easing,
      useNativeDriver: hasNativeDriver,
      isInteraction: false,
    });
    growth.start();
    return () => growth.stop();
  }, [size, delay, easing]);
  const isFlat = from === 'left';
  return (
    <Animated.View
      style={[style, { transformOrigin: from, transform: [{ scaleX: size }, { scaleY: isFlat ? 1 : size }] }]}
    >
      {children}
    </Animated.View>
  );
};
