import { useEffect, useMemo, type ReactNode } from 'react';
import { Animated } from 'react-native';
import { hasNativeDriver } from '@/components/overlay/motion';

export interface Top {
  height: number;
  content?: ReactNode;
  /** It unfolds, because the page was already visible. */
  isLate?: boolean;
}

interface Props {
  top?: Top;
  isOpen: boolean;
  /** The page below. */
  children: ReactNode;
}

/**
 * Content above a page that slides away when the page is scrolled. The page moves up with it instead of growing, because
 * a list lays out its rows again for each new height. So while the content is visible, the page's end lies below the
 * screen.
 */
export const CollapsibleTop = ({ top, isOpen, children }: Props) => {
  const { height = 0, content, isLate } = top ?? {};
  const isThere = height > 0;
  const progress = useMemo(() => new Animated.Value(isLate ? 0 : 1), [isLate]);
  useEffect(() => {
    const slide = Animated.spring(progress, {
      toValue: Number(isOpen),
      useNativeDriver: hasNativeDriver,
      isInteraction: false,
    });
    if (isThere) slide.start();
  }, [isThere, isOpen, progress]);
  const to = (from: number, until: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [from, until], extrapolate: 'clamp' });
  return (
    <Animated.View style={{ flex: 1, marginBottom: -height, transform: [{ translateY: to(-height, 0) }] }}>
      {isThere && <Animated.View style={{ height, opacity: to(0, 1), overflow: 'hidden' }}>{content}</Animated.View>}
      {children}
    </Animated.View>
  );
};
