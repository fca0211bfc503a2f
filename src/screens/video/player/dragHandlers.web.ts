import type { ScrollViewProps } from 'react-native';

/** The browser's scroll views report no drags, only touches. */
export const dragHandlers = (onBegin: () => void, onEnd: () => void): ScrollViewProps => ({
  onTouchStart: onBegin,
  onTouchEnd: onEnd,
  onTouchCancel: onEnd,
});
