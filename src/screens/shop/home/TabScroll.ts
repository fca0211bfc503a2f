import { createRef } from 'react';
import { Animated } from 'react-native';
import type { LongListOptions, LongListRef } from '@/parts/list/LongList';

/** How far one page of the stall is scrolled. */
export class TabScroll {
  readonly scrollY = new Animated.Value(0);
  readonly list = createRef<LongListRef>();
  offset = 0;
}

/** What the page passes to each of its lists. */
export interface StallListProps {
  tabScroll: TabScroll;
  /** Room for the stall's block, which floats over the list. */
  spaceAbove: number;
  onScroll?: LongListOptions['onScroll'];
}

export const listOptions = ({ tabScroll, spaceAbove, onScroll }: StallListProps): LongListOptions => ({
  ref: tabScroll.list,
  animatedOffset: tabScroll.scrollY,
  spaceAboveHeader: spaceAbove,
  onScroll: (event) => {
    tabScroll.offset = Math.max(0, event.nativeEvent.contentOffset.y);
    onScroll?.(event);
  },
});
