import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { ImageExtra } from '@/components/image/ImageExtra';
import { TabRow } from '@/components/tabs/TabRow';
import * as Theme from '@/components/theme/Theme';
import icon_search_filter from '@/components/vosk-img/icon_search_filter.png';
import { Navigator } from '@/framework/navigation/Navigator';
import { pageCtrl as marketPage } from '@/utils/market/pageCtrl';
import { CATEGORY_TAB_HEIGHT } from '../homeSizes';

interface Props {
  /** The page below is scrolled. */
  isLined: boolean;
  /** Set when the categories couldn't be loaded. */
  onRetry?: () => void;
}

/** "全部" of the markets. */
const ALL_STALLS = '0';

const openMarkets = (): void => {
  marketPage.changeTab(ALL_STALLS);
  Navigator.tabToTab('Market');
};

/** The goods categories of the site, and a button to its markets. */
export const HomeCategoryTabBar = ({ isLined, onRetry }: Props) => (
  <View style={[styles.bar, isLined && styles.lined]}>
    <TabRow
      fades
      contentContainerStyle={styles.row}
      itemStyle={styles.tab}
      itemTextStyle={styles.label}
      itemActiveTextStyle={styles.activeLabel}
      activeBarStyle={styles.underline}
      activeBarWrapperStyle={styles.underlinePlace}
    />
    {onRetry && (
      <PressArea onPress={onRetry} style={styles.retry}>
        <Text style={styles.retryText}>分类没有加载出来，点击重试</Text>
      </PressArea>
    )}
    <PressArea aria-label="逛市场" hitSlop={{ top: 7, bottom: 7 }} onPress={openMarkets} style={styles.filter}>
      <ImageExtra source={icon_search_filter} placeholderColor="transparent" style={styles.filterIcon} />
    </PressArea>
  </View>
);

const FILTER_WIDTH = 46;

const styles = Theme.createStyle({
  bar: {
    height: CATEGORY_TAB_HEIGHT + 0.5,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 0.5,
    borderBottomColor: Theme.color_background,
    backgroundColor: Theme.color_background,
  },
  lined: { borderBottomColor: Theme.color_line },
  row: { paddingLeft: 4 },
  tab: { height: CATEGORY_TAB_HEIGHT, paddingHorizontal: 10 },
  label: { fontSize: 14, lineHeight: 20, color: Theme.color_base },
  activeLabel: { fontWeight: '600', color: Theme.color_theme_darker },
  underline: { width: 16, borderRadius: 1 },
  underlinePlace: { bottom: 2 },
  retry: {
    position: 'absolute',
    top: 0,
    right: FILTER_WIDTH + 16,
    height: CATEGORY_TAB_HEIGHT,
    justifyContent: 'center',
  },
  retryText: { ...Theme.commonStyles.font_brief, color: Theme.color_system_btn },
  filter: {
    width: FILTER_WIDTH,
    height: 24,
    justifyContent: 'center',
    borderLeftWidth: 1,
    borderLeftColor: Theme.color_line,
    paddingLeft: 13,
  },
  filterIcon: { width: 18, height: 18 },
});
