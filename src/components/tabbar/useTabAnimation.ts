import { useEffect, useState } from 'react';
import type { LottieAnimation } from '@/platform/lottie';
import { preloadWhenIdle } from '../base/preloadWhenIdle';
import type { tabAnimations as TabAnimations } from './tabAnimations';
import { isTab } from './tabs';

let animations: typeof TabAnimations | undefined;

/** The animated icon of a tab, loaded when the app is idle. */
export const useTabAnimation = (type: string, focused: boolean): LottieAnimation | undefined => {
  const [loaded, setLoaded] = useState(animations);

  useEffect(() => {
    if (loaded) return undefined;
    let isGone = false;
    preloadWhenIdle(async () => {
      if (!isGone) ({ tabAnimations: animations } = await import('./tabAnimations'));
      if (!isGone) setLoaded(animations);
    });
    return () => {
      isGone = true;
    };
  }, [loaded]);

  return loaded && isTab(type) ? loaded[type][focused ? 'filled' : 'outline'] : undefined;
};
