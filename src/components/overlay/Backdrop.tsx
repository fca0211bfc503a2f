import type { ReactNode } from 'react';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { usePressGate } from './PressGate';

interface Props {
  /** What scrolls there lets taps through. */
  children?: ReactNode;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** What lies beside something open and closes it. The keyboard and screen readers have the back key for that. */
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
