import type { ReactNode } from 'react';
import { ScrollTabs } from './ScrollTabs';
import { useTabs } from './TabSet';

/**
 * The pages of a `TabSet`, side by side, in the order of the tabs. Each is mounted when it first becomes visible, and
 * stays mounted.
 */
export const TabPages = ({ children }: { children: ReactNode }) => {
  const { index, trackPage, show } = useTabs();
  return (
    <ScrollTabs tabIndex={index} onTabChanged={show} getPageX={trackPage}>
      {children}
    </ScrollTabs>
  );
};
