import { createRef } from 'react';
import { Animated, View } from 'react-native';
import { SafeStateComp } from '../../../components/base/SafeStateComp';
import { SearchEntryBand } from '../../../components/search/SearchEntryBand';
import { SlidingHead } from '../../../components/search/SlidingHead';
import * as Theme from '../../../components/theme/Theme';
import { DropDownMenu } from '../../../filters/bar/DropDownMenu';
import type { FilterMap } from '../../../filters/FilterPanel';
import { getDropdownMenu, withMarkets, type NewGoodsFilterMenu } from '../../../filters/menus/getDropdownMenu';
import { UpdateTimeFilterPanelKey, windowOf } from '../../../filters/panels/updateTimePanel';
import { isPanelSelect, isSameChoice, select, selectedIn, syncFilters } from '../../../filters/state/filterMap';
import { NewGoods } from '../../../parts/goods/list/NewGoods';
import { PagedGoods } from '../../../parts/goods/list/PagedGoods';
import type { LongListRef } from '../../../parts/list/LongList';
import { ensureLogin } from '../../../utils/user/ensureLogin';
import { FILTER_BAR_HEIGHT, SEARCH_BAR_HEIGHT } from '../homeSizes';
import { newGoodsParams } from './newGoodsParams';

interface Props {
  zdid: number;
  onSearchBtnVisible: (offset: number) => void;
}

interface State {
  menu: NewGoodsFilterMenu;
  filters: FilterMap;
}

/** "新品": what was listed lately on a site. */
export default class NewGoodsPage extends SafeStateComp<Props, State> {
  private menu = getDropdownMenu(this.props.zdid);
  private goods = new NewGoods(this.props.zdid, newGoodsParams(this.menu.defaultFilters));
  /** The filters of the goods on the screen. */
  private shownFilters = this.menu.defaultFilters;
  private list = createRef<LongListRef>();
  private scrollY = new Animated.Value(0);

  override state: State = { menu: this.menu, filters: this.menu.defaultFilters };

  override componentDidMount(): void {
    this.updateCategoryTime(this.state.filters);
    void withMarkets(this.menu, this.props.zdid).then((menu) => this.setStateSafely({ menu }));
  }

  updateCategoryTime = (filters: FilterMap): void => {
    const { end, days } = windowOf(selectedIn(filters, { key: UpdateTimeFilterPanelKey })[0]);
    this.menu.categories.updateCategoryTime(end, days);
  };

  /** Filters by followed stalls need a login. */
  private checkLogin = async (filters: FilterMap): Promise<FilterMap> => {
    const { follow, like } = this.menu;
    if (!isPanelSelect(filters, like) || (await ensureLogin())) return filters;
    return select(select(filters, follow, []), like, []);
  };

  private applyFilters(filters: FilterMap): void {
    this.updateCategoryTime(filters);
    this.setStateSafely({ filters });
  }

  private onSelectChanged = async (chosen: FilterMap): Promise<void> => {
    const { follow, like } = this.menu;
    const filters = await this.checkLogin(syncFilters(follow, like, this.state.filters, chosen));
    if (isSameChoice(filters, this.state.filters)) return;
    this.applyFilters(filters);
    this.list.current?.scrollToTop();
    const params = newGoodsParams(filters);
    const failure = await this.goods.choose(params);
    if (this.goods.choice === params) this.shownFilters = filters;
    else if (failure) this.applyFilters(this.shownFilters);
  };

  private reset = (): Promise<void> => this.onSelectChanged(this.menu.defaultFilters);

  override render() {
    const { onSearchBtnVisible } = this.props;
    const { menu, filters } = this.state;
    const isFiltered = !isSameChoice(filters, menu.defaultFilters);
    return (
      <View style={styles.page}>
        <PagedGoods
          ref={this.list}
          pages={this.goods}
          animatedOffset={this.scrollY}
          onScroll={({ nativeEvent }) => onSearchBtnVisible(nativeEvent.contentOffset.y)}
          spaceAboveHeader={SEARCH_BAR_HEIGHT + FILTER_BAR_HEIGHT}
          placeholderStyle={styles.blank}
          whenEmpty={{
            type: 'item',
            title: '暂无相关结果',
            buttonText: isFiltered ? '重置筛选' : '立即刷新',
            buttonOnPress: isFiltered ? this.reset : () => this.goods.refresh(),
          }}
        />
        <SlidingHead scrollY={this.scrollY} band={<SearchEntryBand />}>
          <DropDownMenu
            mainPanels={menu.mainPanels}
            otherPanels={menu.otherPanels}
            filters={filters}
            onSelectChanged={this.onSelectChanged}
            style={styles.bar}
          />
        </SlidingHead>
      </View>
    );
  }
}

const styles = Theme.createStyle({
  page: { flex: 1, overflow: 'hidden', backgroundColor: Theme.color_background_gray },
  bar: { ...Theme.borderStyle.border_bottom_shallow },
  blank: { minHeight: Theme.SCREEN_HEIGHT / 2, backgroundColor: Theme.color_background },
});
