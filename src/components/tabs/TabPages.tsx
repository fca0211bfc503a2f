import { Children, useContext, type ReactNode } from 'react';
import { PageVisible } from './PageVisible';
import { ScrollTabs, type ScrollTabsProps } from './ScrollTabs';
import { useTabs } from './TabSet';

interface Props extends Pick<ScrollTabsProps, 'swipeable'> {
  /** In the order of the tabs. Each is mounted when it first becomes visible, and stays mounted. */
  children: ReactNode;
}

/** The pages of a `TabSet`, side by side. */
export const TabPages = ({ children, swipeable }: Props) => {
  const { index, trackPage, show } = useTabs();
  const isVisible = useContext(PageVisible);
  return (
    <ScrollTabs tabIndex={index} onTabChanged={show} getPageX={trackPage} swipeable={swipeable}>
      {Children.toArray(children).map((page, position) => (
        <PageVisible key={position} value={isVisible && position === index}>
          {page}
        </PageVisible>
      ))}
    </ScrollTabs>
  );
};
