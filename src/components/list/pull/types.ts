import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface PullGestureProps {
  isEnabled: boolean;
  /** `distance`: how far the finger is below the point where it touched. */
  onPull: (distance: number) => void;
  /** `speed`: downward, in points per millisecond. */
  onRelease: (distance: number, speed: number) => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/**
 * The distance, vertical or horizontal, after which a touch counts as a pull or not. A shorter one can still be a
 * press. It must be smaller than 8, after which Android's lists capture the touch.
 */
export const DECISION = 7;
