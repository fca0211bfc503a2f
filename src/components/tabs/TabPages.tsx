import { Children, useContext, type ReactNode } from 'react';
import { InSight } from './InSight';
import { ScrollTabs, type ScrollTabsProps } from './ScrollTabs';
import { useTabs } from './TabSet';

interface Props extends Pick<ScrollTabsProps, 'swipeable'> {
  /** In the order of the tabs. Each begins when it first comes into sight, and stays as it was left. */
  children: ReactNode;
}

/** The pages of a `TabSet`, side by side. */
export const TabPages = ({ children, swipeable }: Props) => {
  const { index, follow, show } = useTabs();
  const isInSight = useContext(InSight);
  return (
    <ScrollTabs tabIndex={index} onTabChanged={show} getPageX={follow} swipeable={swipeable}>
      {Children.toArray(children).map((page, place) => (
        <InSight key={place} value={isInSight && place === index}>
          {page}
        </InSight>
      ))}
    </ScrollTabs>
  );
};
