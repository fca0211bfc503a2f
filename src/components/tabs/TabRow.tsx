import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import * as Theme from '../theme/Theme';
import { EdgeFade } from './EdgeFade';
import { ScrollTabsNav, type ScrollTabsNavProps } from './ScrollTabsNav';
import { useTabs } from './TabSet';

type FromSet = 'tabList' | 'stateKey' | 'pageX' | 'defaultItemsActive';

interface Props extends Omit<ScrollTabsNavProps, FromSet> {
  /** For many tabs: the row takes the room that is left in a line, and fades out at its right edge. */
  fades?: boolean;
}

/** The tabs of a `TabSet`. Scrolls the selected one to the middle as far as possible. */
export const TabRow = ({ fades, contentContainerStyle, ...props }: Props) => {
  const { tabs, index, position, show } = useTabs();
  const row = useRef<ScrollTabsNav>(null);
  useEffect(() => row.current?.scrollToIndex(index), [index]);
  const nav = (
    <ScrollTabsNav
      onPress={show}
      {...props}
      ref={row}
      stateKey={tabs.map(({ key }) => key).join()}
      tabList={tabs}
      pageX={position}
      defaultItemsActive={tabs.map((_tab, place) => place === index)}
      contentContainerStyle={[fades && styles.fadingTabs, contentContainerStyle]}
    />
  );
  if (!fades) return nav;
  return (
    <View style={styles.fading}>
      {nav}
      <EdgeFade />
    </View>
  );
};

const styles = Theme.createStyle({
  fading: { flex: 1 },
  // Lets the last tab be scrolled out of the fading edge.
  fadingTabs: { paddingRight: 28 },
});
