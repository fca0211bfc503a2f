import { useEffect, useState } from 'react';
import type { LottieAnimation } from '../../platform/lottie';
import { afterInteractions } from '../base/afterInteractions';
import type { tabAnimations as TabAnimations } from './tabAnimations';
import { isTab } from './tabs';

let animations: typeof TabAnimations | undefined;

/** The moving icon of a tab, once the first page stands and nothing urgent is left to do. */
export const useTabAnimation = (type: string, focused: boolean): LottieAnimation | undefined => {
  const [known, setKnown] = useState(animations);

  useEffect(() => {
    if (known) return undefined;
    let isGone = false;
    afterInteractions()
      .then(() => import('./tabAnimations'))
      .then(
        ({ tabAnimations }) => {
          animations = tabAnimations;
          if (!isGone) setKnown(tabAnimations);
        },
        (error: unknown) => console.log('标签动画加载失败', error),
      );
    return () => {
      isGone = true;
    };
  }, [known]);

  return known && isTab(type) ? known[type][focused ? 'filled' : 'outline'] : undefined;
};
