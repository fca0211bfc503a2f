import { createRef } from 'react';
import { View } from 'react-native';
import { SafeStateScreen, type ScreenProps } from '../../components/base/SafeStateScreen';
import { LoadingScreen } from '../../components/page/LoadingScreen';
import { Placeholder } from '../../components/page/Placeholder';
import { Screen } from '../../components/page/Screen';
import { ScrollTabs } from '../../components/tabs/ScrollTabs';
import * as Theme from '../../components/theme/Theme';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { Store } from '../../framework/store/Store';
import { ListPlace, type PlacedListProps } from '../../parts/list/ListPlace';
import { CategoryRankBoardList } from './ranklist/CategoryRankBoardList';
import { fetchBoards, placeOfRanking, type Board, type WantedRanking } from './ranklist/fetchBoards';
import { RankBoardList } from './ranklist/RankBoardList';
import { RankHeader } from './ranklist/RankHeader';
import { BarSpace, MoveY } from './ranklist/sizes';

interface State {
  /** Absent until they are known. */
  boards?: readonly Board[];
  tabIndex: number;
}

const currentSite = () => Store.get(STATEKEYS.SITE_CURRENT_SITE) ?? { zdid: 42, zd_name: '广州' };

/** The rankings of the site's stalls. A category of goods leads to its own. */
@Store.connect(STATEKEYS.SITE_CURRENT_SITE)
export default class ShopRankListScreen extends SafeStateScreen<ScreenProps<'ROUTES_SHOP_RANK_LIST'>, State> {
  override state: State = { tabIndex: 0 };

  private site = currentSite();
  private top = new ListPlace();
  private places: readonly ListPlace[] = [];
  private header = createRef<RankHeader>();

  override componentDidMount(): void {
    void this.load(this.navigationParams);
  }

  override componentDidUpdate(): void {
    const site = currentSite();
    if (site.zdid === this.site.zdid) return;
    this.site = site;
    void this.load();
  }

  private async load(wanted?: WantedRanking): Promise<void> {
    const { site } = this;
    this.setStateSafely({ boards: undefined });
    const boards = await fetchBoards(site.zdid, wanted ?? {});
    if (site !== this.site) return;
    const kept = this.state.tabIndex < boards.length ? this.state.tabIndex : 0;
    this.places = boards.map(() => new ListPlace());
    this.setStateSafely({ boards, tabIndex: wanted ? placeOfRanking(boards, wanted) : kept });
  }

  private showBoard = (tabIndex: number): void => this.setStateSafely({ tabIndex });

  private placeOf(index: number): ListPlace {
    return this.places[index] ?? this.top;
  }

  private renderBoard = ({ type, task, tasks }: Board, index: number) => {
    const list: PlacedListProps = {
      place: this.placeOf(index),
      isActive: index === this.state.tabIndex,
      spaceAbove: MoveY,
      onScroll: () => this.header.current?.follow(),
    };
    if (type === 'category') {
      return <CategoryRankBoardList key={type} {...list} first={task} tasks={tasks} site={this.site} />;
    }
    return <RankBoardList key={type} {...list} task={task} site={this.site} />;
  };

  override render() {
    const { boards, tabIndex } = this.state;
    if (!boards) return <LoadingScreen type="screen" />;
    return (
      <Screen barStyle="light-content">
        <View style={styles.boards}>
          {boards.length === 0 ? (
            <Placeholder type="shop" title={`${this.site.zd_name}站暂无排行榜`} style={styles.nothing} />
          ) : (
            <ScrollTabs key={this.site.zdid} tabIndex={tabIndex} onTabChanged={this.showBoard}>
              {boards.map(this.renderBoard)}
            </ScrollTabs>
          )}
        </View>
        <RankHeader
          key={`header ${this.site.zdid}`}
          ref={this.header}
          boards={boards}
          tabIndex={tabIndex}
          place={this.placeOf(tabIndex)}
          onChange={this.showBoard}
        />
      </Screen>
    );
  }
}

const styles = Theme.createStyle({
  boards: { flex: 1, marginTop: BarSpace, overflow: 'hidden' },
  nothing: { flex: 1, paddingTop: MoveY },
});
