import type { GestureResponderEvent } from 'react-native';
import type { KeptPresses } from './types';

interface Scroll {
  target: { contains: (other: unknown) => boolean };
  stopPropagation: () => void;
}

let touched: unknown;

/**
 * On iPhones, each scroll event lets the page take the touch away from a button, also that of a banner which turns by
 * itself beside it. Only what people have their finger on may do that.
 */
export const keptPresses = {
  onStartShouldSetResponderCapture: ({ target }: GestureResponderEvent): boolean => {
    touched = target;
    return false;
  },
  onScrollShouldSetResponderCapture: (event: Scroll): boolean => {
    if (touched && !event.target.contains(touched)) event.stopPropagation();
    return false;
  },
} satisfies KeptPresses & Record<string, unknown>;
