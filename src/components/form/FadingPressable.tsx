import { useMemo, useState } from 'react';
import { Animated, Easing, Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import * as Theme from '../theme/Theme';

export interface FadingPressableProps extends Omit<PressableProps, 'style'> {
  /** What it fades and shrinks to under the finger. */
  pressedOpacity: number;
  pressedScale: number;
  style?: StyleProp<ViewStyle>;
}

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

/** Answers the finger by itself, without being drawn anew. */
export const FadingPressable = (props: FadingPressableProps) => {
  const { pressedOpacity, pressedScale, onPressIn, onPressOut, style, ...rest } = props;
  const [press] = useState(() => new Animated.Value(0));
  // Made once: new values at every drawing would tie the phone's view to the animation anew.
  const feedback = useMemo(() => {
    const between = (pressed: number) => press.interpolate({ inputRange: [0, 1], outputRange: [1, pressed] });
    return [
      { opacity: between(pressedOpacity) },
      pressedScale !== 1 && { transform: [{ scale: between(pressedScale) }] },
    ];
  }, [press, pressedOpacity, pressedScale]);
  const follow = (toValue: number, duration: number) =>
    Animated.timing(press, {
      toValue,
      duration,
      easing: Easing.out(Easing.ease),
      useNativeDriver: true,
      isInteraction: false,
    }).start();

  return (
    <AnimatedPressable
      {...rest}
      onPressIn={(event) => {
        follow(1, Theme.motion.pressIn);
        onPressIn?.(event);
      }}
      onPressOut={(event) => {
        follow(0, Theme.motion.pressOut);
        onPressOut?.(event);
      }}
      style={[feedback, style]}
    />
  );
};
