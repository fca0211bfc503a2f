import { useRef, type ReactNode } from 'react';
import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { SortArrows } from '@/components/icon/SortArrows';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import { ensureLogin } from '@/utils/user/ensureLogin';
import { activeTab, isFollowOn, sortOf, sortTabNames, type SortParams, type SortTab } from './sortTabs';

interface Props {
  sortTabs: readonly SortTab[];
  filterParams: SortParams;
  /** A filter is set. */
  filtering?: boolean;
  /** "关注" filters by followed stalls. Taps are ignored until the promise has resolved. */
  onSortTabChange: (sort: string, isFollowing: boolean) => unknown;
  onPressFilter?: () => void;
  /** For lists that name an order differently. */
  tabNames?: Partial<Record<SortTab, string>>;
  /** Shown in front of the tabs. */
  before?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

export const GoodsSortBarHeight = 40.5;

const ticked: readonly SortTab[] = ['video', 'spot', 'follow'];
const pale = Theme.alpha(Theme.color_default_font, 0.45);

const arrowOf = ({ sort }: SortParams): 'up' | 'down' | undefined => {
  if (sort === 'price_asc') return 'up';
  return sort === 'price_desc' ? 'down' : undefined;
};

/** The bar above a goods list for sorting and opening the filters. */
export const GoodsSortBar = (props: Props) => {
  const { sortTabs, filterParams, filtering, onSortTabChange, onPressFilter, tabNames, before, style } = props;
  const isSelecting = useRef(false);
  const active = activeTab(filterParams);

  const select = async (tab: SortTab): Promise<void> => {
    if (isSelecting.current || (tab === 'follow' && isFollowOn(filterParams))) return;
    isSelecting.current = true;
    try {
      if (tab === 'follow' && !(await ensureLogin())) return;
      await onSortTabChange(sortOf(tab, filterParams), tab === 'follow');
    } catch (error) {
      console.log('排序未更新', error);
    } finally {
      isSelecting.current = false;
    }
  };

  return (
    <View style={[styles.bar, style]}>
      {before}
      <View role="tablist" style={[styles.tabs, { flex: sortTabs.length }]}>
        {sortTabs.map((tab) => (
          <PressArea key={tab} role="tab" aria-selected={tab === active} onPress={() => select(tab)} style={styles.tab}>
            {ticked.includes(tab) && !Theme.isEnlarged && (
              <ZIcon
                type={GLYPHS.sortTick}
                size={12}
                color={tab === active ? Theme.color_theme : pale}
                marginRight={3}
              />
            )}
            <Text style={[styles.name, tab === active && styles.activeName]}>
              {tabNames?.[tab] ?? sortTabNames[tab]}
            </Text>
            {tab === 'price' && <SortArrows activeDirection={active === 'price' ? arrowOf(filterParams) : undefined} />}
          </PressArea>
        ))}
      </View>
      {onPressFilter && (
        <PressArea hitSlop={{ top: 8, bottom: 8 }} onPress={onPressFilter} style={styles.filter}>
          <Text style={[styles.name, filtering && styles.activeName]}>筛选</Text>
          <ZIcon
            type={GLYPHS.filter}
            size={12}
            color={filtering ? Theme.color_theme : Theme.color_base}
            marginLeft={3}
          />
        </PressArea>
      )}
    </View>
  );
};

const styles = Theme.createStyle({
  bar: {
    height: GoodsSortBarHeight,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 0.5,
    borderBottomColor: Theme.color_line,
    backgroundColor: Theme.color_background,
  },
  tabs: { height: '100%', flexDirection: 'row' },
  tab: {
    // With enlarged text, each name gets as much room as it needs.
    ...(Theme.isEnlarged ? { flexGrow: 1 } : { flex: 1 }),
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  name: { fontSize: Theme.isEnlarged ? 11 : 12, lineHeight: 18, color: Theme.color_base },
  activeName: { fontWeight: '600', color: Theme.color_theme },
  filter: {
    width: Theme.isEnlarged ? 46 : 72,
    height: 28,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderLeftWidth: 0.5,
    borderLeftColor: Theme.color_line,
  },
});
