import { useCallback, useRef } from 'react';
import type { ScrollRefreshEnhance } from '@/components/list/ScrollRefreshEnhance';
import type { ScrollEvent } from './AnimatedScroller';

/** Allows pull-to-refresh only while the list is scrolled to its top. */
export const useScrollRefreshUtils = () => {
  const scrollRefreshRef = useRef<ScrollRefreshEnhance>(null);
  const updateScrollRefresh = useCallback(
    (event: ScrollEvent): void => scrollRefreshRef.current?.checkOffsetY(event),
    [],
  );
  return { scrollRefreshRef, updateScrollRefresh };
};
