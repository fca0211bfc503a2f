import { memo } from 'react';
import { Animated, Image, View } from 'react-native';
import { KeywordChipBar } from '@/components/form/KeywordChipBar';
import * as Theme from '@/components/theme/Theme';
import flagship_banner from '@/components/vosk-img/flagship_banner.png';
import { DropDownMenuTheme } from '@/filters/bar/barTheme';
import { DropDownMenu } from '@/filters/bar/DropDownMenu';
import type { SearchBarConfig } from '@/filters/bar/DropdownSearchBar';
import type { FilterMap, FilterPanel } from '@/filters/FilterPanel';
import { selectedIn } from '@/filters/state/filterMap';
import { isEqual } from '@/filters/state/items';
import { hotItem, hotPanel, type HotCategory } from './hotCategories';
import { BAR_HEIGHT, BAR_TOP, CHIPS_TOP, HEAD_HEIGHT, MoveY, TOP_BAR, TITLE_OVERLAP } from './sizes';

interface Props {
  /** The scroll offset of the list below. */
  scrollY: Animated.Value;
  hotCategories: readonly HotCategory[];
  onHotPress: (category?: HotCategory) => unknown;
  panels?: readonly FilterPanel[];
  filters: FilterMap;
  searchBar: SearchBarConfig;
  onSelectChanged: (filters: FilterMap) => void;
}

const CHIPS_HEIGHT = HEAD_HEIGHT - CHIPS_TOP;
const noPanels: readonly FilterPanel[] = [];

/**
 * Lies over a list of the hub. Banner and chips scroll away with the first rows, the filter bar stays below the header.
 * Memoised, so that new rows don't render it again.
 */
export const FlagshipHead = memo(function FlagshipHead(props: Props) {
  const { scrollY, hotCategories, onHotPress, panels = noPanels, filters, searchBar, onSelectChanged } = props;
  const [hot] = selectedIn(filters, hotPanel);
  const moveUp = (distance: number) =>
    scrollY.interpolate({ inputRange: [0, distance], outputRange: [0, -distance], extrapolate: 'clamp' });
  const fadeInBetween = (...inputRange: number[]) =>
    scrollY.interpolate({ inputRange, outputRange: [0, 1], extrapolate: 'clamp' });
  return (
    <>
      <Animated.View
        pointerEvents="box-none"
        style={[styles.banner, { transform: [{ translateY: moveUp(MoveY + CHIPS_HEIGHT) }] }]}
      >
        <View aria-hidden pointerEvents="none">
          <Image source={flagship_banner} resizeMode="cover" style={styles.picture} />
        </View>
        <KeywordChipBar
          keywords={hotCategories}
          selectedId={hotCategories.find((category) => hot && isEqual(hotItem(category), hot))?.id}
          onKeywordPress={onHotPress}
          sideSpace={8}
          style={styles.chips}
          itemStyle={styles.chip}
          itemTextStyle={styles.chipName}
          activeItemStyle={[styles.chip, styles.chosen]}
          activeItemTextStyle={styles.chosenName}
        />
      </Animated.View>
      <Animated.View style={[styles.ground, styles.header, { opacity: fadeInBetween(0, TITLE_OVERLAP) }]} />
      <Animated.View style={[styles.ground, styles.band, { opacity: fadeInBetween(MoveY - CHIPS_HEIGHT, MoveY) }]} />
      <Animated.View style={[styles.bar, { transform: [{ translateY: moveUp(MoveY) }] }]}>
        <DropDownMenu
          mainPanels={panels}
          filters={filters}
          onSelectChanged={onSelectChanged}
          theme={DropDownMenuTheme.flagship}
          searchBar={searchBar}
          style={styles.menu}
        />
      </Animated.View>
    </>
  );
});

const styles = Theme.createStyle({
  banner: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: HEAD_HEIGHT,
    overflow: 'hidden',
    backgroundColor: Theme.companions.wine,
  },
  picture: { width: '100%', height: HEAD_HEIGHT },
  chips: {
    position: 'absolute',
    top: CHIPS_TOP,
    left: 0,
    right: 0,
    height: CHIPS_HEIGHT,
    backgroundColor: 'transparent',
  },
  chip: { height: 28, borderRadius: 14, backgroundColor: Theme.color_theme },
  chipName: { color: Theme.color_background },
  chosen: { backgroundColor: '#FFE7D6' },
  chosenName: { color: Theme.color_theme },
  ground: { position: 'absolute', left: 0, right: 0, backgroundColor: Theme.companions.wine, pointerEvents: 'none' },
  header: { top: 0, height: TOP_BAR },
  band: { top: TOP_BAR, height: BAR_HEIGHT },
  bar: { position: 'absolute', top: BAR_TOP, left: 0, right: 0, height: BAR_HEIGHT },
  menu: { paddingLeft: 4, paddingRight: 98, backgroundColor: 'transparent' },
});
