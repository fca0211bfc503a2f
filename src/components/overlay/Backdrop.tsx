import type { ReactNode } from 'react';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { usePressGate } from './PressGate';

interface Props {
  /** Scrolling content, which lets taps through. */
  children?: ReactNode;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * The area behind an open overlay; a press on it closes the overlay. With the keyboard or a screen reader, people use
 * the back button instead.
 */
export const Backdrop = ({ children, onPress, style }: Props) => {
  const acceptsPress = usePressGate();
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      onPress={(press) => {
        if (acceptsPress(press)) onPress();
      }}
      style={style}
    >
      {children}
    </Pressable>
  );
};
