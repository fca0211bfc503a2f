import { createContext, useContext, useMemo, type Ref } from 'react';
import {
  Animated,
  ScrollView,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollViewProps,
} from 'react-native';
import { hasNativeDriver } from '../../components/overlay/motion';

export type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/**
 * The value that follows the visible list's scroll position. A context, because replacing a list's scroller would reset
 * it to the top.
 */
export const AnimatedOffset = createContext<Animated.Value | undefined>(undefined);

/** Only phones need the animated one, which is expensive: a list renders its scroller again with every new row. */
const Scroller = hasNativeDriver ? Animated.ScrollView : ScrollView;

/** Updates the value on the native side, so that headers follow the finger without delay. */
export const AnimatedScroller = ({ onScroll, ...scroller }: ScrollViewProps & { ref?: Ref<ScrollView> }) => {
  const offset = useContext(AnimatedOffset);
  const handleScroll = useMemo(
    () =>
      offset
        ? Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], {
            useNativeDriver: hasNativeDriver,
            listener: (event: ScrollEvent) => onScroll?.(event),
          })
        : onScroll,
    [offset, onScroll],
  );
  return <Scroller {...scroller} onScroll={handleScroll} />;
};
