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

/** The value that the list in sight moves. A context, since a list with another scroller would start at its top again. */
export const AnimatedOffset = createContext<Animated.Value | undefined>(undefined);

/** Only phones need the animated one, which is dear: a list draws its scroller with every row that comes. */
const Scroller = hasNativeDriver ? Animated.ScrollView : ScrollView;

/** Moves the value without asking the JavaScript side, so that heads keep up with the finger. */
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
