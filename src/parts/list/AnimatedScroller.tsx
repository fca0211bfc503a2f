import { createContext, use, useImperativeHandle, useMemo, useRef, type Ref, type RefObject } from 'react';
import {
  Animated,
  DeviceEventEmitter,
  ScrollView,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollViewProps,
} from 'react-native';
import { hasNativeDriver } from '@/components/overlay/motion';
import * as Theme from '@/components/theme/Theme';

export type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/**
 * The value that follows the visible list's scroll position. A context, because replacing a list's scroller would reset
 * it to the top.
 */
export const AnimatedOffset = createContext<Animated.Value | undefined>(undefined);

interface FollowerProps {
  target: RefObject<ScrollView | null>;
  ref?: Ref<ScrollView>;
  onScroll: (event: ScrollEvent) => void;
}

/** Renders nothing itself: it connects an existing scroll view with the value. */
const ScrollFollower = Animated.createAnimatedComponent(({ target, ref }: FollowerProps) => {
  useImperativeHandle(ref, () => target.current!, [target]);
  return null;
});

const follow = (offset: Animated.Value, listener?: (event: ScrollEvent) => void) =>
  Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], { useNativeDriver: hasNativeDriver, listener });

/**
 * Phones update the value on their native side, so that headers follow the finger without delay. The scroll view itself
 * isn't an animated one, which is expensive: a list renders it again with every new row.
 */
export const AnimatedScroller = ({ onScroll, ref, ...scroller }: ScrollViewProps & { ref?: Ref<ScrollView> }) => {
  const offset = use(AnimatedOffset);
  const view = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => view.current!, []);
  const handleScroll = useMemo(
    () => (offset && !hasNativeDriver ? follow(offset, onScroll) : onScroll),
    [offset, onScroll],
  );
  const follower = useMemo(
    () => offset && hasNativeDriver && <ScrollFollower target={view} onScroll={follow(offset)} />,
    [offset],
  );
  /**
   * React Native measures a header that has moved with the list anew once it hears that a scroll has ended. iPhones tell
   * it only after a drag: after 回到顶部 presses on the header would be lost.
   */
  const measureAnew = (event: ScrollEvent): void => {
    scroller.onMomentumScrollEnd?.(event);
    DeviceEventEmitter.emit('onUserDrivenAnimationEnded', { tags: [] });
  };
  return (
    <>
      <ScrollView
        {...scroller}
        ref={view}
        onScroll={handleScroll}
        {...(offset && Theme.isIOS && { onMomentumScrollEnd: measureAnew })}
      />
      {follower}
    </>
  );
};
