import { useCallback, useEffect, useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react';
import {
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  type ViewStyle,
  type ScrollView,
} from 'react-native';
import { hidden } from '@/platform/hidden';
import { enableMouseDrag } from '@/platform/mouseDrag';
import { HorizontalScroll } from '../list/HorizontalScroll';
import * as Theme from '../theme/Theme';
import { pageAt, positionOf } from './positions';
import { useTurns } from './useTurns';

export interface SwiperHandle {
  goTo: (page: number, animated?: boolean) => void;
}

interface Props {
  ref?: Ref<SwiperHandle>;
  pages: readonly ReactNode[];
  /** Width of a page; the screen's unless given. */
  width?: number;
  /** Continues with the first page after the last. */
  isLooping?: boolean;
  /** Milliseconds until the next page is shown automatically; without it, pages only change by swiping. */
  autoPlay?: number;
  /** A name for pages without buttons, so that they can be reached by keyboard. */
  label?: string;
  onPageChange?: (page: number) => void;
  style?: StyleProp<ViewStyle>;
}

/** Milliseconds without a scroll event after which the pages have stopped. */
const SETTLE_DELAY = 120;

/** Pages side by side, one of them visible. Only that one and its neighbours are rendered. */
export const Swiper = (props: Props) => {
  const { ref, pages, width = Theme.SCREEN_WIDTH, isLooping, autoPlay, label, onPageChange, style } = props;
  const count = pages.length;
  const hasClones = Boolean(isLooping) && count > 1;
  const scroll = useRef<ScrollView>(null);
  const position = useRef(positionOf(0, hasClones));
  const settleTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [page, setPage] = useState(0);
  /** The position distinguishes a page from its copy. */
  const [visiblePosition, setVisiblePosition] = useState(() => positionOf(0, hasClones));
  const [isTouched, setIsTouched] = useState(false);

  const goTo = useCallback(
    (next: number, animated: boolean): void => scroll.current?.scrollTo({ x: next * width, animated }),
    [width],
  );

  useImperativeHandle(ref, () => ({ goTo: (next, animated = true) => goTo(positionOf(next, hasClones), animated) }), [
    goTo,
    hasClones,
  ]);
  useEffect(() => enableMouseDrag(scroll.current?.getScrollableNode()), []);
  useEffect(() => () => clearTimeout(settleTimer.current), []);
  const canTurn = !isTouched && count > 1 && (hasClones || page < count - 1);
  useTurns({
    view: () => scroll.current?.getNativeScrollRef(),
    every: canTurn ? autoPlay : undefined,
    page,
    turn: () => goTo(position.current + 1, true),
  });

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): void => {
    position.current = Math.round(nativeEvent.contentOffset.x / width);
    setVisiblePosition(position.current);
    const next = pageAt(position.current, count, hasClones);
    if (next !== page) {
      setPage(next);
      onPageChange?.(next);
    }
    clearTimeout(settleTimer.current);
    // From a copy at either end, jumps to the page itself without an animation.
    settleTimer.current = setTimeout(() => {
      const own = positionOf(next, hasClones);
      if (own !== position.current) goTo(own, false);
    }, SETTLE_DELAY);
  };

  const drawn = hasClones ? [pages[count - 1], ...pages, pages[0]] : pages;

  /** With more or fewer pages each may stand elsewhere. Android leaves the row where it was, even if nothing is there. */
  const keepPage = (): void => {
    const own = Math.max(0, Math.min(page, count - 1));
    const isThere = position.current < drawn.length && pageAt(position.current, count, hasClones) === own;
    if (!isThere) goTo(positionOf(own, hasClones), false);
  };

  const isNear = (slot: number): boolean => {
    const distance = Math.abs(pageAt(slot, count, hasClones) - page);
    return distance < 2 || (hasClones && distance === count - 1);
  };
  return (
    <HorizontalScroll
      ref={scroll}
      // The arrow keys change the page.
      {...(label !== undefined && { tabIndex: 0, role: 'group', 'aria-label': label })}
      pagingEnabled
      bounces={false}
      scrollEventThrottle={16}
      contentOffset={{ x: positionOf(0, hasClones) * width, y: 0 }}
      onLayout={() => goTo(position.current, false)}
      onContentSizeChange={keepPage}
      onScroll={onScroll}
      onTouchStart={() => setIsTouched(true)}
      onTouchEnd={() => setIsTouched(false)}
      // Android ends a touch in this way when it becomes a drag.
      onTouchCancel={() => setIsTouched(false)}
      contentContainerStyle={styles.row}
      style={[{ width }, style]}
    >
      {drawn.map((content, slot) => (
        <View
          key={slot}
          {...hidden(slot !== visiblePosition && slot !== positionOf(page, hasClones))}
          style={{ width }}
        >
          {isNear(slot) && content}
        </View>
      ))}
    </HorizontalScroll>
  );
};

const styles = Theme.createStyle({
  // Pages are as high as the swiper if it has a height, otherwise as the highest page.
  row: { minHeight: '100%' },
});
