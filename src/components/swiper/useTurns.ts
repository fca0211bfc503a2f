import { useContext, useEffect, useState } from 'react';
import type { View } from 'react-native';
import { observeVisibility } from '@/platform/visibility';
import { useIsInForeground } from '../base/useIsInForeground';
import { useStableHandler } from '../form/useStableHandler';
import { PageVisible } from '../tabs/PageVisible';
import * as Theme from '../theme/Theme';

interface Options {
  /** The view with the pages. */
  view: () => Pick<View, 'measureInWindow'> | null | undefined;
  /** Milliseconds for which each page stands; without it, pages don't turn. */
  every?: number;
  page: number;
  turn: () => void;
}

/** Turns pages automatically, but only where people see them: each turn costs a phone some frames. */
export const useTurns = ({ view, every, page, turn }: Options): void => {
  const isOnTop = useIsInForeground({ playWhenInactive: true });
  const isOnVisibleTab = useContext(PageVisible);
  const [isVisible, setIsVisible] = useState(true);
  const interval = isOnTop && isOnVisibleTab && isVisible ? every : undefined;
  const getView = useStableHandler(view);
  const turnPage = useStableHandler(turn);

  useEffect(() => observeVisibility(getView(), setIsVisible), [getView]);
  useEffect(() => {
    if (!interval) return undefined;
    let isCurrent = true;
    // Phones don't tell when the view is scrolled away, or back.
    const timer = setInterval(() => {
      getView()?.measureInWindow((_left, top, _width, height) => {
        if (isCurrent && top + height >= 0 && top < Theme.SCREEN_HEIGHT) turnPage();
      });
    }, interval);
    return () => {
      isCurrent = false;
      clearInterval(timer);
    };
  }, [interval, page, getView, turnPage]);
};
