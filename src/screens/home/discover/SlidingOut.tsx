import { useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react';
import { Animated } from 'react-native';
import { hasNativeDriver } from '../../../components/overlay/motion';
import * as Theme from '../../../components/theme/Theme';

export interface SlidingOutRef {
  follow: (offset: number) => void;
}

interface Props {
  ref: Ref<SlidingOutRef>;
  children: ReactNode;
}

/** So far a list has moved one way before the button does. */
const PATIENCE = 50;
const OUT = 40;
const TIME = 200;

/** Floats over a list, half out of the way while people read on. */
export const SlidingOut = ({ ref, children }: Props) => {
  const [x] = useState(() => new Animated.Value(0));
  const isOut = useRef(false);
  /** Where the list last turned. */
  const turn = useRef(0);

  const follow = (offset: number): void => {
    turn.current = isOut.current ? Math.max(turn.current, offset) : Math.min(turn.current, offset);
    if (Math.abs(offset - turn.current) <= PATIENCE) return;
    isOut.current = !isOut.current;
    turn.current = offset;
    Animated.timing(x, {
      toValue: isOut.current ? OUT : 0,
      duration: TIME,
      useNativeDriver: hasNativeDriver,
      isInteraction: false,
    }).start();
  };
  useImperativeHandle(ref, () => ({ follow }));

  return <Animated.View style={[styles.place, { transform: [{ translateX: x }] }]}>{children}</Animated.View>;
};

const styles = Theme.createStyle({
  place: { position: 'absolute', right: 16, bottom: 24 },
});
