import type { ReactNode } from 'react';
import { Platform, type GestureResponderEvent, type StyleProp, type ViewStyle } from 'react-native';
import { PressArea } from '../form/PressArea';

export interface RippleWrapperProps {
  onPress?: (event: GestureResponderEvent) => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  /** The ripple's colour, and whether it may extend beyond the box. */
  rippleArgs?: readonly [colour: string, isUnbounded?: boolean];
  /** The action of a press, for screen readers. */
  label?: string;
}

const hasRipple = Platform.OS === 'android';

/** A touch area with the system's ripple on Android; elsewhere its content fades. */
export function RippleWrapper({ onPress, style, children, rippleArgs = ['#dddddd'], label }: RippleWrapperProps) {
  const [color, borderless = true] = rippleArgs;
  return (
    <PressArea
      aria-label={label}
      android_ripple={{ color, borderless }}
      pressedOpacity={hasRipple ? 1 : undefined}
      onPress={onPress}
      style={[{ flexGrow: 0 }, style]}
    >
      {children}
    </PressArea>
  );
}
