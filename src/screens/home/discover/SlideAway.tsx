import { useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react';
import { Animated } from 'react-native';
import { hasNativeDriver } from '@/components/overlay/motion';
import * as Theme from '@/components/theme/Theme';

export interface SlideAwayRef {
  onScroll: (offset: number) => void;
}

interface Props {
  ref: Ref<SlideAwayRef>;
  children: ReactNode;
}

/** Points that a list is scrolled in one direction before the button moves. */
const SCROLL_THRESHOLD = 50;
const HIDDEN_OFFSET = 40;
const TIME = 200;

/** Floats over a list and slides half off the screen while it is scrolled down. */
export const SlideAway = ({ ref, children }: Props) => {
  const [x] = useState(() => new Animated.Value(0));
  const isOut = useRef(false);
  /** The offset at which the scroll direction last changed. */
  const turnedAt = useRef(0);

  const onScroll = (offset: number): void => {
    turnedAt.current = isOut.current ? Math.max(turnedAt.current, offset) : Math.min(turnedAt.current, offset);
    if (Math.abs(offset - turnedAt.current) <= SCROLL_THRESHOLD) return;
    isOut.current = !isOut.current;
    turnedAt.current = offset;
    Animated.timing(x, {
      toValue: isOut.current ? HIDDEN_OFFSET : 0,
      duration: TIME,
      useNativeDriver: hasNativeDriver,
      isInteraction: false,
    }).start();
  };
  useImperativeHandle(ref, () => ({ onScroll }));

  return <Animated.View style={[styles.place, { transform: [{ translateX: x }] }]}>{children}</Animated.View>;
};

const styles = Theme.createStyle({
  place: { position: 'absolute', right: 16, bottom: 24 },
});
