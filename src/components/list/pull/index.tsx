import { useMemo, type ComponentType } from 'react';
import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { useStableHandler } from '@/components/form/useStableHandler';
import { DECISION, type PullGestureProps } from './types';

/** Reports downward pulls over its children. A pull takes over the touch from the list, which then doesn't scroll. */
export const PullGesture = (({ isEnabled, onPull, onRelease, style, children }) => {
  const pull = useStableHandler(onPull);
  const release = useStableHandler(onRelease);
  const pan = useMemo(
    () =>
      Gesture.Pan()
        .runOnJS(true)
        .enabled(isEnabled)
        .activeOffsetY(DECISION)
        .failOffsetY(-DECISION)
        .failOffsetX([-DECISION, DECISION])
        .onUpdate((event) => pull(event.translationY))
        .onEnd((event) => release(event.translationY, event.velocityY / 1000)),
    [isEnabled, pull, release],
  );
  return (
    <GestureDetector gesture={pan}>
      <View collapsable={false} style={style}>
        {children}
      </View>
    </GestureDetector>
  );
}) satisfies ComponentType<PullGestureProps>;
