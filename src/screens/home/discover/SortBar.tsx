import { Text, View } from 'react-native';
import { arrowKeys } from '@/components/form/arrowKeys';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { TabUnderline } from '@/components/tabs/TabUnderline';
import * as Theme from '@/components/theme/Theme';
import { SORT_BAR_HEIGHT } from '../homeSizes';
import { SortType } from './FeedPosts';

interface Props {
  chosen: SortType;
  /** Also called for the chosen one. */
  onPress: (sort: SortType) => unknown;
  isFiltered: boolean;
  onFilter: () => void;
}

const sorts = [
  { sort: SortType.all, name: '综合' },
  { sort: SortType.recommend, name: '推荐' },
  { sort: SortType.hot, name: '热门' },
  { sort: SortType.follow, name: '关注' },
];

/** Which posts the feed shows. */
export const SortBar = ({ chosen, onPress, isFiltered, onFilter }: Props) => (
  <View style={styles.bar}>
    <View role="tablist" {...arrowKeys('tab')} style={styles.tabs}>
      {sorts.map(({ sort, name }) => (
        <PressArea
          key={sort}
          role="tab"
          aria-selected={sort === chosen}
          onPress={() => onPress(sort)}
          style={styles.tab}
        >
          <Text numberOfLines={1} style={[styles.name, sort === chosen && styles.chosen]}>
            {name}
          </Text>
          {sort === chosen && <TabUnderline />}
        </PressArea>
      ))}
    </View>
    <PressArea aria-label={isFiltered ? '筛选，已选' : '筛选'} onPress={onFilter} style={styles.filter}>
      <Text style={[styles.name, isFiltered && styles.chosen]}>筛选</Text>
      <ZIcon
        type={GLYPHS.filterStalls}
        size={12}
        color={isFiltered ? Theme.color_hightlight : Theme.color_base}
        marginLeft={5}
      />
    </PressArea>
  </View>
);

const styles = Theme.createStyle({
  bar: {
    ...Theme.borderStyle.border_bottom_shallow,
    height: SORT_BAR_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: Theme.color_background,
  },
  tabs: { flex: 1, height: '100%', flexDirection: 'row' },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  name: { fontSize: Theme.isEnlarged ? 12 : 14, lineHeight: 20, color: Theme.color_base },
  chosen: { fontWeight: '700', color: Theme.color_theme_darker },
  filter: {
    height: 20,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: Theme.halfIfEnlarged(16),
    borderLeftWidth: 1,
    borderLeftColor: Theme.color_gray,
  },
});
