import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface PullGestureProps {
  isEnabled: boolean;
  /** How far down the finger is from where it touched. */
  onPull: (distance: number) => void;
  /** `speed`: downward, in points per millisecond. */
  onRelease: (distance: number, speed: number) => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The way, down or sideways, after which a touch is a pull or no longer can be one. */
export const DECISION = 5;
