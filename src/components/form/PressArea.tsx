import { useState, type ReactNode } from 'react';
import {
  Platform,
  View,
  type GestureResponderEvent,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { usePressGate } from '../overlay/PressGate';
import * as Theme from '../theme/Theme';
import { browserPress } from './browserPress';
import { FadingPressable } from './FadingPressable';
import { createPressGuard } from './pressGuard';
import { phonePress } from './phonePress';

export interface Insets {
  top?: number;
  bottom?: number;
  left?: number;
  right?: number;
}

/** With the role "none" only a finger finds it: screen readers and the keyboard have something else there. */
export interface PressAreaProps extends Omit<PressableProps, 'children' | 'hitSlop' | 'onPress' | 'style'> {
  children?: ReactNode;
  /** How far presses are taken outside the box. */
  hitSlop?: number | Insets | null;
  /** The field being typed in keeps the focus, and so the keyboard. */
  keepsFocus?: boolean;
  /** Switched on, for a button that stays so until the next press. */
  'aria-pressed'?: boolean;
  /** While the promise of a press runs, further ones are ignored: a double tap must not send twice. */
  onPress?: (event: GestureResponderEvent) => unknown;
  /** What the box fades and shrinks to under the finger. */
  pressedOpacity?: number;
  pressedScale?: number;
  style?: StyleProp<ViewStyle>;
}

const isBrowser = Platform.OS === 'web';

const toInsets = (slop: number | Insets): Insets =>
  typeof slop === 'number' ? { top: slop, bottom: slop, left: slop, right: slop } : slop;

/** The browser has no hit slop: there an unseen layer under the content reaches beyond the box. */
const SlopLayer = ({ top = 0, bottom = 0, left = 0, right = 0 }: Insets) => (
  <View style={[styles.slop, { top: -top, bottom: -bottom, left: -left, right: -right }]} />
);

/** What every pressable thing of the kit is built on: answers under the finger, by keyboard and to a screen reader. */
export function PressArea(props: PressAreaProps) {
  const {
    children,
    hitSlop,
    keepsFocus: _keepsFocus,
    onPress,
    role = 'button',
    pressedOpacity = Theme.press.text,
    pressedScale = 1,
    ...pressable
  } = props;
  const acceptsPress = usePressGate();
  const [guard] = useState(() => createPressGuard(0));
  const handlePress = (event: GestureResponderEvent): void => {
    if (acceptsPress(event)) guard(() => onPress?.(event));
  };
  const insets = hitSlop == null ? undefined : toInsets(hitSlop);

  return (
    <FadingPressable
      {...pressable}
      role={role}
      {...(isBrowser ? browserPress : phonePress)({ ...props, onPress: onPress && handlePress })}
      hitSlop={insets}
      onPress={onPress && handlePress}
      pressedOpacity={pressedOpacity}
      pressedScale={pressedScale}
    >
      {isBrowser && insets && <SlopLayer {...insets} />}
      {children}
    </FadingPressable>
  );
}

const styles = Theme.createStyle({
  slop: { position: 'absolute' },
});
