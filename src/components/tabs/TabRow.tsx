import { useEffect, useRef } from 'react';
import { ScrollTabsNav, type ScrollTabsNavProps } from './ScrollTabsNav';
import { useTabs } from './TabSet';

type FromSet = 'tabList' | 'stateKey' | 'pageX' | 'defaultItemsActive';

/** The tabs of a `TabSet`. Scrolls the selected one to the middle as far as possible. */
export const TabRow = (props: Omit<ScrollTabsNavProps, FromSet>) => {
  const { tabs, index, position, show } = useTabs();
  const row = useRef<ScrollTabsNav>(null);
  useEffect(() => row.current?.scrollToIndex(index), [index]);
  return (
    <ScrollTabsNav
      onPress={show}
      {...props}
      ref={row}
      stateKey={tabs.map(({ key }) => key).join()}
      tabList={tabs}
      pageX={position}
      defaultItemsActive={tabs.map((_tab, place) => place === index)}
    />
  );
};
