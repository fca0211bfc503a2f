import { Text } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import { openSidePanel } from '@/filters/bar/openSidePanel';
import { stallGoodsPanels, toStallGoodsChoice, toStallGoodsFilters } from '@/filters/shop/stallGoodsPanels';
import { GoodsSortBar } from '@/parts/goods/sort/GoodsSortBar';
import { SORT_TAB_MAP } from '@/parts/goods/sort/sortTabs';
import type { StallGoodsChoice } from '@/parts/shop/goods/StallGoods';

interface Props {
  choice: StallGoodsChoice;
  onChoose: (change: StallGoodsChoice) => unknown;
  /** Absent in the results of a search. */
  onSearchBtnPress?: () => void;
}

const { DEFAULT, NEW, PRICE } = SORT_TAB_MAP;
const sortTabs = [DEFAULT, NEW, PRICE];

export const isFiltered = ({ isMerge, isVideo }: StallGoodsChoice): boolean => Boolean(isMerge || isVideo);

/** The line above the goods of one stall. */
export const ShopGoodsSortBar = ({ choice, onChoose, onSearchBtnPress }: Props) => (
  <GoodsSortBar
    sortTabs={sortTabs}
    tabNames={names}
    filterParams={choice}
    filtering={isFiltered(choice)}
    onSortTabChange={(sort) => onChoose({ sort })}
    onPressFilter={() =>
      openSidePanel(stallGoodsPanels, toStallGoodsFilters(choice), (filter) => onChoose(toStallGoodsChoice(filter)))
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
