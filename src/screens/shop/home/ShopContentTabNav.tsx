import type { Animated, ColorValue } from 'react-native';
import { ScrollTabsNav } from '@/components/tabs/ScrollTabsNav';
import * as Theme from '@/components/theme/Theme';
import { CONTENT_TAB_MAP, type PageTab } from './contentTabs';

interface Props {
  tabTypes: readonly PageTab[];
  contentTab: string;
  pageX?: Animated.Value;
  onContentTabPress: (tab: PageTab) => void;
  /** For the dark background of a special stall. */
  color?: ColorValue;
}

/** The pages that a buyer swipes through. */
export const ShopContentTabNav = ({ tabTypes, contentTab, pageX, onContentTabPress, color }: Props) => (
  <ScrollTabsNav
    stateKey={`${tabTypes.join()}${tabTypes.some((tab) => tab === contentTab)}`}
    tabList={tabTypes.map((key) => ({ key, label: CONTENT_TAB_MAP[key] }))}
    pageX={pageX}
    defaultItemsActive={tabTypes.map((tab) => tab === contentTab)}
    onPress={(index) => {
      const tab = tabTypes[index];
      if (tab) onContentTabPress(tab);
    }}
    contentContainerStyle={styles.row}
    itemStyle={styles.tab}
    itemTextStyle={[styles.label, color !== undefined && { color }]}
    itemActiveTextStyle={[styles.active, color !== undefined && { color }]}
    activeBarStyle={color !== undefined && { backgroundColor: color }}
  />
);

const styles = Theme.createStyle({
  row: { flexGrow: 1, justifyContent: 'center' },
  tab: { height: 44, paddingHorizontal: 14 },
  label: { fontSize: 15, color: Theme.color_base },
  active: { fontWeight: '700', color: Theme.color_theme_darker },
});
