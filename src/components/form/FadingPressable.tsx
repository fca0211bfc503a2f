import { useImperativeHandle, useMemo, useRef, useState, type ReactNode, type Ref, type RefObject } from 'react';
import {
  Animated,
  Easing,
  Pressable,
  StyleSheet,
  type PressableProps,
  type StyleProp,
  type View,
  type ViewStyle,
} from 'react-native';
import * as Theme from '../theme/Theme';

interface Pressed {
  /** The opacity while pressed, together with the scale below. */
  pressedOpacity: number;
  pressedScale: number;
  style?: StyleProp<ViewStyle>;
}

export interface FadingPressableProps extends Pressed, Omit<PressableProps, 'children' | 'style'> {
  children?: ReactNode;
}

interface AnimatedStyleProps {
  target: RefObject<View | null>;
  ref?: Ref<View>;
  style: StyleProp<ViewStyle>;
}

/** Renders nothing itself: it animates the style of an existing view. */
const AnimatedStyle = Animated.createAnimatedComponent(({ target, ref }: AnimatedStyleProps) => {
  useImperativeHandle(ref, () => target.current!, [target]);
  return null;
});

interface FeedbackProps extends Pressed {
  press: Animated.Value;
  target: RefObject<View | null>;
}

const Feedback = ({ press, target, pressedOpacity, pressedScale, style }: FeedbackProps) => {
  const own = StyleSheet.flatten(style);
  const [fades, shrinks] = [own?.opacity === undefined, own?.transform === undefined && pressedScale !== 1];
  // Memoised: new values at every render would attach the native view to the animation again.
  const feedback = useMemo(() => {
    const between = (pressed: number) => press.interpolate({ inputRange: [0, 1], outputRange: [1, pressed] });
    return [
      fades && { opacity: between(pressedOpacity) },
      shrinks && { transform: [{ scale: between(pressedScale) }] },
    ];
  }, [press, pressedOpacity, pressedScale, fades, shrinks]);
  return <AnimatedStyle target={target} style={feedback} />;
};

const createPress = (): (() => Animated.Value) => {
  let press: Animated.Value | undefined;
  return () => (press ??= new Animated.Value(0));
};

const animate = (press: Animated.Value, toValue: number, duration: number): void =>
  Animated.timing(press, {
    toValue,
    duration,
    easing: Easing.out(Easing.ease),
    useNativeDriver: true,
    isInteraction: false,
  }).start();

/**
 * Animates presses without rendering again. The animation is created at the first touch: most buttons are never
 * touched, and creating it for all of them would double a list's cost.
 */
export const FadingPressable = (props: FadingPressableProps) => {
  const { pressedOpacity, pressedScale, onPressIn, onPressOut, style, children, ...rest } = props;
  const view = useRef<View>(null);
  const [press] = useState(createPress);
  const [isTouched, setTouched] = useState(false);

  return (
    <Pressable
      {...rest}
      ref={view}
      onPressIn={(event) => {
        setTouched(true);
        animate(press(), 1, Theme.motion.pressIn);
        onPressIn?.(event);
      }}
      onPressOut={(event) => {
        animate(press(), 0, Theme.motion.pressOut);
        onPressOut?.(event);
      }}
      style={style}
    >
      {children}
      {isTouched && <Feedback press={press()} target={view} {...{ pressedOpacity, pressedScale, style }} />}
    </Pressable>
  );
};
