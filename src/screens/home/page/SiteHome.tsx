import { createRef } from 'react';
import { Animated, View } from 'react-native';
import { SafeStateComp } from '@/components/base/SafeStateComp';
import { hasNativeDriver } from '@/components/overlay/motion';
import { SearchEntryBand } from '@/components/search/SearchEntryBand';
import { SlidingHead } from '@/components/search/SlidingHead';
import { TabPages } from '@/components/tabs/TabPages';
import { TabSet } from '@/components/tabs/TabSet';
import * as Theme from '@/components/theme/Theme';
import { Resource } from '@/parts/loading/Resource';
import { RecommendFeed } from '../feed/RecommendFeed';
import { WaitingCategory } from '../category/WaitingCells';
import { SEARCH_BAR_HEIGHT } from '../homeSizes';
import { switchCachedHome } from '../cachedHome';
import { lazyPart } from '../lazyPart';
import { fetchCategoryData, cachedCategories, RECOMMENDED, toTabs, type CategoryTab } from './categoryTabs';
import { HomeCategoryTabBar } from './HomeCategoryTabBar';
import type { ListState } from './HomeGoodsList';

interface Props {
  zdid: number;
  active: boolean;
  onSearchBtnVisible: (offset: number) => void;
}

interface State {
  /** The category that is open. */
  current: string;
  isScrolled: boolean;
}

const CategoryGoodsList = lazyPart(() => import('../category/CategoryGoodsList'), <WaitingCategory />);

/** The home page of one site: its recommendations and its categories side by side, under one head. */
export class SiteHome extends SafeStateComp<Props, State> {
  private categories = new Resource<readonly CategoryTab[]>(() => this.loadCategories(), { reloadAfter: 'an hour' });
  /** Shown until the categories are loaded. */
  private cachedTabs = toTabs(cachedCategories(this.props.zdid));

  override state: State = { current: this.cachedTabs[0]?.key ?? RECOMMENDED, isScrolled: false };

  private listStates = new Map<string, ListState>();
  /** Animates the header back in after a switch to a list that is at its top. */
  private headOffset = new Animated.Value(0);
  private offset = 0;

  override componentDidMount(): void {
    switchCachedHome(this.props.zdid);
    this.connect(this.categories);
  }

  override componentDidUpdate({ active }: Props): void {
    if (this.props.active && !active && this.state.isScrolled) this.props.onSearchBtnVisible(SEARCH_BAR_HEIGHT);
  }

  override componentWillUnmount(): void {
    this.setUnmount();
    if (this.state.isScrolled) this.props.onSearchBtnVisible(0);
  }

  private async loadCategories(): Promise<readonly CategoryTab[]> {
    const { zdid } = this.props;
    await fetchCategoryData(zdid);
    return toTabs(cachedCategories(zdid));
  }

  private get tabs(): readonly CategoryTab[] {
    return this.categories.view.value ?? this.cachedTabs;
  }

  /** The open category stays open when the list of categories is reloaded. */
  private get currentIndex(): number {
    return Math.max(
      this.tabs.findIndex(({ key }) => key === this.state.current),
      0,
    );
  }

  private get isWithoutCategories(): boolean {
    return Boolean(this.categories.view.failure) && !cachedCategories(this.props.zdid);
  }

  private retryCategories = (): void => {
    if (this.isWithoutCategories) void this.categories.reload();
  };

  private listStateOf(index: number): ListState {
    const key = this.tabs[index]?.key ?? RECOMMENDED;
    const listState = this.listStates.get(key) ?? { scrollY: new Animated.Value(0), list: createRef() };
    this.listStates.set(key, listState);
    return listState;
  }

  /** The previous list scrolls back to its top, and the header is shown in full. */
  private switchCategory = (index: number): void => {
    const { tabs, currentIndex } = this;
    if (index === currentIndex) return;
    const { list, scrollY } = this.listStateOf(currentIndex);
    list.current?.scrollToTop();
    scrollY.setValue(0);
    this.slideHeadDown();
    this.setStateSafely({ current: tabs[index]?.key ?? RECOMMENDED });
    this.onScroll(0);
  };

  private slideHeadDown(): void {
    this.headOffset.setValue(Math.min(this.offset, SEARCH_BAR_HEIGHT));
    Animated.timing(this.headOffset, { toValue: 0, duration: 200, useNativeDriver: hasNativeDriver }).start();
  }

  /** Updates the state only when a list leaves its top or returns to it. */
  private onScroll = (offset: number): void => {
    this.offset = offset;
    const isScrolled = offset >= 1;
    if (isScrolled === this.state.isScrolled) return;
    this.setStateSafely({ isScrolled });
    this.props.onSearchBtnVisible(isScrolled ? SEARCH_BAR_HEIGHT : 0);
  };

  private renderPage = (tab: CategoryTab, index: number) => {
    const list = { zdid: this.props.zdid, listState: this.listStateOf(index), onScroll: this.onScroll };
    if (tab.key === RECOMMENDED) return <RecommendFeed key={tab.key} {...list} onRefresh={this.retryCategories} />;
    return <CategoryGoodsList key={tab.key} category={tab} {...list} />;
  };

  override render() {
    const { tabs, currentIndex } = this;
    const { isScrolled } = this.state;
    return (
      <View style={styles.page}>
        <TabSet tabs={tabs} index={currentIndex} onChange={this.switchCategory}>
          <TabPages>{tabs.map(this.renderPage)}</TabPages>
          <SlidingHead
            scrollY={Animated.add(this.listStateOf(currentIndex).scrollY, this.headOffset)}
            band={<SearchEntryBand />}
          >
            <HomeCategoryTabBar
              isLined={isScrolled || currentIndex !== 0}
              onRetry={this.isWithoutCategories ? this.categories.reload : undefined}
            />
          </SlidingHead>
        </TabSet>
      </View>
    );
  }
}

const styles = Theme.createStyle({
  page: { flex: 1, overflow: 'hidden', backgroundColor: Theme.color_background_gray },
});
