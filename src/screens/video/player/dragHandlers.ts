import type { ScrollViewProps } from 'react-native';

/** Tells when a finger begins to drag a scroll view and when it lets go. */
export const dragHandlers = (
  onBegin: () => void,
  onEnd: () => void,
): Pick<ScrollViewProps, 'onScrollBeginDrag' | 'onScrollEndDrag'> => ({
  onScrollBeginDrag: onBegin,
  onScrollEndDrag: onEnd,
});
