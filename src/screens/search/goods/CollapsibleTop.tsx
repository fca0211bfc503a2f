import { useEffect, useState, type ReactNode } from 'react';
import { Animated } from 'react-native';

interface Props {
  height: number;
  isOpen: boolean;
  /** Unfolds, because the page was already visible. */
  isLate?: boolean;
  children: ReactNode;
}

/** Content above a list that folds away when the list is scrolled. */
export const CollapsibleTop = ({ height, isOpen, isLate, children }: Props) => {
  const [progress] = useState(() => new Animated.Value(isLate ? 0 : 1));
  useEffect(() => {
    Animated.spring(progress, { toValue: Number(isOpen), useNativeDriver: false, isInteraction: false }).start();
  }, [isOpen, progress]);
  const to = (from: number, until: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [from, until], extrapolate: 'clamp' });
  return (
    <Animated.View
      style={{ height: to(0, height), opacity: to(0, 1), transform: [{ translateY: to(-10, 0) }], overflow: 'hidden' }}
    >
      {children}
    </Animated.View>
  );
};
