import { SafeStateComp } from '../../../components/base/SafeStateComp';
import { Alert } from '../../../components/overlay/Alert';
import { LoadingScreen } from '../../../components/page/LoadingScreen';
import { Placeholder } from '../../../components/page/Placeholder';
import * as Theme from '../../../components/theme/Theme';
import type { ShopRankTask } from '../../../framework/api/records/shopRank';
import type { Site } from '../../../framework/api/records/site';
import { listOptions, type PlacedListProps } from '../../../parts/list/ListPlace';
import { PagedList } from '../../../parts/list/PagedList';
import type { PagesView } from '../../../parts/list/Pages';
import type { ShopItem } from '../../../parts/shop/list/ShopItem';
import { ShopListItem } from '../../../parts/shop/list/ShopListItem';
import { toastFailure } from '../../../utils/common/toastFailure';
import { RankPages } from './RankPages';

interface Props extends PlacedListProps {
  task: ShopRankTask;
  site: Pick<Site, 'zdid' | 'zd_name'>;
  /** Beside the categories. */
  isNarrow?: boolean;
}

/** The stalls of one ranking. Another ranking needs another one of these. */
export class RankBoardList extends SafeStateComp<Props, { view: PagesView<ShopItem> }> {
  private stalls = new RankPages(
    this.props.task,
    this.props.site.zdid,
    (view) => this.setStateSafely({ view }),
    () =>
      Alert.alert({
        message: '排行榜数据有更新，点击立即更新获取最新数据',
        confirmText: '立即更新',
        onConfirm: this.refresh,
      }),
  );

  override state = { view: this.stalls.view };

  override componentDidMount(): void {
    void this.stalls.refresh();
  }

  override componentWillUnmount(): void {
    this.setUnmount();
    this.stalls.stop();
  }

  private refresh = async (): Promise<void> => {
    this.props.place.list.current?.scrollToTop();
    const failure = await this.stalls.refresh();
    if (failure && this.stalls.view.rows.length > 0) toastFailure(failure, '获取排行榜失败');
  };

  private renderRow = ({ item }: { item: ShopItem }) => (
    <ShopListItem
      item={item}
      siteName={this.props.site.zd_name}
      isShowRankInfo
      isShowBg
      type={this.props.isNarrow ? 'small' : undefined}
    />
  );

  override render() {
    return (
      <PagedList
        {...listOptions(this.props)}
        pages={this.stalls}
        view={this.state.view}
        renderItem={this.renderRow}
        keyExtractor={({ shopID }) => String(shopID)}
        onRefresh={this.refresh}
        waiting={<LoadingScreen style={styles.blank} />}
        whenEmpty={<Placeholder type="shop" title="暂无数据" style={styles.blank} />}
        placeholderStyle={styles.blank}
      />
    );
  }
}

const styles = Theme.createStyle({ blank: { minHeight: Theme.SCREEN_HEIGHT * 0.6 } });
