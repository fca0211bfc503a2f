import type { ScrollViewProps } from 'react-native';

/** Scroll view props that report the start and the end of a drag. */
export const dragHandlers = (
  onBegin: () => void,
  onEnd: () => void,
): Pick<ScrollViewProps, 'onScrollBeginDrag' | 'onScrollEndDrag'> => ({
  onScrollBeginDrag: onBegin,
  onScrollEndDrag: onEnd,
});
