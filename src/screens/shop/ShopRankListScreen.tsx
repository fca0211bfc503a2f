import { View } from 'react-native';
import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { lightMenuHeader } from '@/components/header/menuHeader';
import { Screen } from '@/components/page/Screen';
import { HeaderTabs } from '@/components/tabs/HeaderTabs';
import { TabPages } from '@/components/tabs/TabPages';
import { TabSet } from '@/components/tabs/TabSet';
import * as Theme from '@/components/theme/Theme';
import type { ShopRankTask } from '@/framework/api/records/shopRank';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { CollapsingHeader } from '@/parts/list/CollapsingHeader';
import { currentSite } from '@/utils/market/currentSite';
import { CategoryColumn } from './rank/CategoryColumn';
import { NoRankings } from './rank/NoRankings';
import { RankBoardBanner } from './rank/RankBoardBanner';
import {
  placeholderBoards,
  findBoard,
  introOf,
  isCategoryBoard,
  rankingsOf,
  type BoardKey,
  type RankBoard,
} from './rank/rankings';
import { RankList } from './rank/RankList';
import { BgHeight, COLUMN_WIDTH, MoveY } from './rank/sizes';
import { WaitingStalls } from '@/parts/shop/list/WaitingStalls';

interface State {
  /** The visible board. A site without it shows its first one. */
  board: BoardKey;
  /** The ranking on the board of the categories; without it, or on another site, the first one. */
  categoryId?: number | string;
  isFolded: boolean;
}

/** The rankings of the current site's stalls, side by side. */
@Store.connect(STATEKEYS.SITE_CURRENT_SITE)
export default class ShopRankListScreen extends SafeStateScreen<ScreenProps<'ROUTES_SHOP_RANK_LIST'>, State> {
  override state: State = { board: '排行总榜', isFolded: false };

  private site = currentSite();
  private head = this.createHead();
  private rankings = rankingsOf(() => this.site);

  override componentDidMount(): void {
    this.connect(this.rankings);
    void this.openRanking(this.navigationParams.rankID);
  }

  override componentDidUpdate(): void {
    if (currentSite() === this.site) return;
    this.site = currentSite();
    this.head.stop();
    this.head = this.createHead();
    this.setStateSafely({ isFolded: false });
    void this.rankings.restart();
    void this.openRanking();
  }

  override componentWillUnmount(): void {
    this.setUnmount();
    this.head.stop();
  }

  private createHead(): CollapsingHeader {
    return new CollapsingHeader(MoveY, (isFolded) => this.setStateSafely({ isFolded }));
  }

  /** Shows the requested ranking as soon as the boards are loaded. */
  private openRanking = async (categoryId?: number | string): Promise<void> => {
    const rankings = await this.rankings.getOrLoad();
    if (!rankings) return;
    const board = findBoard(rankings.boards, categoryId) ?? this.state.board;
    this.setStateSafely({ categoryId, board }, () => this.showTab(this.tabIndex));
  };

  /** Opens the ranking of the link again. */
  private retry = (): void => {
    void this.rankings.restart();
    void this.openRanking(this.navigationParams.rankID);
  };

  private get boards(): readonly RankBoard[] {
    return this.rankings.view.value?.boards ?? placeholderBoards;
  }

  private get tabIndex(): number {
    const index = this.boards.findIndex(({ key }) => key === this.state.board);
    return Math.max(0, index);
  }

  private showTab = (tabIndex: number): void => {
    const board = this.boards[tabIndex]?.key;
    if (board) this.setStateSafely({ board }, () => this.head.show(board));
  };

  private categoryOf({ tasks }: RankBoard): ShopRankTask | undefined {
    return tasks.find(({ id }) => String(id) === String(this.state.categoryId)) ?? tasks[0];
  }

  private taskOf(board: RankBoard | undefined): ShopRankTask | undefined {
    return board && isCategoryBoard(board) ? this.categoryOf(board) : board?.tasks[0];
  }

  private renderBoard = (board: RankBoard) => {
    const { key, tasks } = board;
    const task = this.taskOf(board);
    if (!task) return null;
    const hasColumn = isCategoryBoard(board);
    return (
      <View key={key} style={styles.board}>
        {hasColumn && (
          <CategoryColumn
            tasks={tasks}
            chosen={task}
            onChoose={({ id: categoryId }) => this.setStateSafely({ categoryId })}
            scrollY={this.head.scrollY}
          />
        )}
        <View style={[styles.places, hasColumn && styles.besideColumn]}>
          <RankList
            site={{ zdid: this.site, zd_name: this.siteName }}
            task={task}
            type={hasColumn ? 'small' : undefined}
            list={{ ...this.head.listOptionsOf(key), spaceAboveHeader: BgHeight }}
            onFilled={() => this.head.align(key)}
            onChanged={() => this.head.scrollToTop(key)}
          />
        </View>
      </View>
    );
  };

  private get siteName(): string {
    return Store.get(STATEKEYS.SITE_CURRENT_SITE)?.zd_name || '广州';
  }

  override render() {
    const { isFolded } = this.state;
    const rankings = this.rankings.view.value;
    const { boards, tabIndex } = this;
    const chosen = boards[tabIndex];
    const hasColumn = chosen && isCategoryBoard(chosen);
    return (
      <TabSet tabs={boards} index={tabIndex} onChange={this.showTab}>
        <Screen
          barStyle="light-content"
          headerTransparent
          headerProps={{
            pageName: '档口排行榜',
            titleComponent: isFolded && boards.length > 1 && <HeaderTabs tabWidth={88} />,
            ...lightMenuHeader,
          }}
        >
          {!rankings && (
            <View style={[styles.waiting, hasColumn && styles.besideColumn]}>
              <WaitingStalls isSmall={hasColumn} />
            </View>
          )}
          {rankings && boards.length === 0 && (
            <NoRankings {...rankings} siteName={this.siteName} onRetry={this.retry} top={BgHeight} />
          )}
          {rankings && boards.length > 0 && <TabPages key={this.site}>{boards.map(this.renderBoard)}</TabPages>}
          <RankBoardBanner intro={introOf(this.taskOf(chosen))} scrollY={this.head.scrollY} isFolded={isFolded} />
        </Screen>
      </TabSet>
    );
  }
}

const styles = Theme.createStyle({
  waiting: { flex: 1, overflow: 'hidden', paddingTop: BgHeight },
  board: { flex: 1 },
  places: { flex: 1 },
  besideColumn: { marginLeft: COLUMN_WIDTH },
});
