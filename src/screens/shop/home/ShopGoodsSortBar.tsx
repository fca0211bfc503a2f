import { Text } from 'react-native';
import { PressArea } from '../../../components/form/PressArea';
import { GLYPHS } from '../../../components/icon/GLYPHS';
import { ZIcon } from '../../../components/icon/ZIcon';
import * as Theme from '../../../components/theme/Theme';
import { openSidePanel } from '../../../filters/bar/openSidePanel';
import type { FilterMap } from '../../../filters/FilterPanel';
import { stallGoodsPanels } from '../../../filters/shop/stallGoodsPanels';
import { isPanelSelect, isSameChoice } from '../../../filters/state/filterMap';
import { GoodsSortBar } from '../../../parts/goods/sort/GoodsSortBar';
import { SORT_TAB_MAP } from '../../../parts/goods/sort/sortTabs';

interface Props {
  listTab: string;
  filter: FilterMap;
  onTabItemPress: (sort: string) => unknown;
  onUpdateFilter: (filter: FilterMap) => unknown;
  /** Absent in the results of a search. */
  onSearchBtnPress?: () => void;
}

const { DEFAULT, NEW, PRICE } = SORT_TAB_MAP;
const sortTabs = [DEFAULT, NEW, PRICE];

/** The line above the goods of one stall. */
export const ShopGoodsSortBar = ({ listTab, filter, onTabItemPress, onUpdateFilter, onSearchBtnPress }: Props) => (
  <GoodsSortBar
    sortTabs={sortTabs}
    tabNames={names}
    filterParams={{ sort: listTab }}
    filtering={stallGoodsPanels.some((panel) => isPanelSelect(filter, panel))}
    onSortTabChange={onTabItemPress}
    onPressFilter={() =>
      openSidePanel(stallGoodsPanels, filter, (chosen) => {
        if (!isSameChoice(filter, chosen)) void onUpdateFilter(chosen);
      })
    }
    before={
      onSearchBtnPress && (
        <PressArea onPress={onSearchBtnPress} style={styles.search}>
          {!Theme.isEnlarged && <ZIcon type={GLYPHS.search} size={13} color={Theme.color_base} marginRight={4} />}
          <Text style={styles.text}>搜索</Text>
        </PressArea>
      )
    }
  />
);

const names = { [NEW]: '新品' };

const styles = Theme.createStyle({
  search: { flex: 1, height: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 12, lineHeight: 18, color: Theme.color_base },
});
