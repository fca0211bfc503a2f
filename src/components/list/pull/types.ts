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
 * The way, down or sideways, after which a touch is a pull or no longer can be one. A thumb that rolls still presses.
 * Android's lists take the touch for themselves after 8, and a pull can't begin any more.
 */
export const DECISION = 7;
