import type { ReactNode } from 'react';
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
import { usePressGuard } from './pressGuard';
import { phonePress } from './phonePress';

export interface Insets {
  top?: number;
  bottom?: number;
  left?: number;
  right?: number;
}

/**
 * With the role "none" it only reacts to touches: screen readers and the keyboard use another element for the same
 * action.
 */
export interface PressAreaProps extends Omit<PressableProps, 'children' | 'hitSlop' | 'onPress' | 'style'> {
  children?: ReactNode;
  /** How far the touch area extends beyond the box. */
  hitSlop?: number | Insets | null;
  /** A press doesn't take the focus from the current text field, so the keyboard stays open. */
  keepsFocus?: boolean;
  /** For a toggle button: whether it is on. */
  'aria-pressed'?: boolean;
  /** While the promise of a press runs, further ones are ignored: a double tap must not send twice. */
  onPress?: (event: GestureResponderEvent) => unknown;
  /** The opacity while pressed, together with the scale below. */
  pressedOpacity?: number;
  pressedScale?: number;
  style?: StyleProp<ViewStyle>;
}

const isBrowser = Platform.OS === 'web';

const toInsets = (slop: number | Insets): Insets =>
  typeof slop === 'number' ? { top: slop, bottom: slop, left: slop, right: slop } : slop;

/** The browser has no hit slop: an invisible layer below the content extends the touch area there. */
const SlopLayer = ({ top = 0, bottom = 0, left = 0, right = 0 }: Insets) => (
  <View style={[styles.slop, { top: -top, bottom: -bottom, left: -left, right: -right }]} />
);

/** The base of all pressable components: handles touches, the keyboard and screen readers. */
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
  const guard = usePressGuard(0);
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
