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

/**
 * Distance, down or sideways, that decides whether a touch is a pull. Less can still be a press. Android's lists
 * capture the touch after 8, so it must be smaller.
 */
export const DECISION = 7;
