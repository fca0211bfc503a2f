import { Pressable, StyleSheet, type ViewStyle } from 'react-native';
import * as Theme from '../theme/Theme';
import type { FadingPressable as OnPhone } from './FadingPressable';

/**
 * Uses CSS transitions: in the browser, an animated value for each button would cost a list more than the button
 * itself.
 */
export const FadingPressable: typeof OnPhone = ({ pressedOpacity, pressedScale, style, ...rest }) => {
  const feedback = (isPressed: boolean) =>
    isPressed && [
      styles.pressed,
      { opacity: pressedOpacity, transform: pressedScale === 1 ? undefined : [{ scale: pressedScale }] },
    ];
  return <Pressable {...rest} style={({ pressed }) => [styles.resting, feedback(pressed), style]} />;
};

const transition = (milliseconds: number): ViewStyle =>
  ({
    transitionProperty: 'opacity, transform',
    transitionDuration: `${milliseconds}ms`,
    transitionTimingFunction: 'ease-out',
  }) as ViewStyle;

const styles = StyleSheet.create({
  resting: transition(Theme.motion.pressOut),
  pressed: transition(Theme.motion.pressIn),
});
