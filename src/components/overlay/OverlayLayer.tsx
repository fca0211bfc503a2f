import { createContext, useEffect, useState, type ReactNode } from 'react';
import { Animated } from 'react-native';
import { hidden } from '@/platform/hidden';
import * as Theme from '../theme/Theme';
import { animateTo } from './motion';

/** Whether an overlay waits out of sight until the login has closed. */
export const IsAside = createContext(false);

interface Props {
  isAside: boolean;
  children: ReactNode;
}

export const OverlayLayer = ({ isAside, children }: Props) => {
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => {
    if (!isAside) return undefined;
    animateTo(opacity, 0).start();
    return () => animateTo(opacity, 1).start();
  }, [isAside, opacity]);
  return (
    <Animated.View
      {...hidden(isAside)}
      pointerEvents={isAside ? 'none' : 'box-none'}
      style={[Theme.absoluteFillObject, { opacity }]}
    >
      <IsAside value={isAside}>{children}</IsAside>
    </Animated.View>
  );
};
