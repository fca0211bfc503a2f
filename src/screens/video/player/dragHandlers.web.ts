import type { ScrollViewProps } from 'react-native';

/** The browser's scroll views tell nothing of drags, only of touches. */
export const dragHandlers = (onBegin: () => void, onEnd: () => void): ScrollViewProps => ({
  onTouchStart: onBegin,
  onTouchEnd: onEnd,
  onTouchCancel: onEnd,
});
