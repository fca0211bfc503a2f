import { LoadingScreen } from '../../../components/page/LoadingScreen';
import { Placeholder } from '../../../components/page/Placeholder';
import * as Theme from '../../../components/theme/Theme';
import { getFlagshipStallPanels, stallSortPanel, toFlagshipChoice } from '../../../filters/shop/flagshipPanels';
import type { RequestError } from '../../../framework/api/RequestError';
import type { LongListOptions } from '../../../parts/list/LongList';
import { PagedList } from '../../../parts/list/PagedList';
import type { PagesView } from '../../../parts/list/Pages';
import { toastFailure } from '../../../utils/common/toastFailure';
import { FlagshipShopCard } from './FlagshipShopCard';
import { FlagshipStalls, type FlagshipStall } from './FlagshipStalls';
import { beginWith, FlagshipTab } from './FlagshipTab';

const start = beginWith(stallSortPanel);

const renderRow = ({ item }: { item: FlagshipStall }) => <FlagshipShopCard data={item} />;

/** The flagship stalls of the site. */
export class FlagshipShopTab extends FlagshipTab<FlagshipStall, PagesView<FlagshipStall>> {
  protected override readonly hint = '输入档口名或档口号';
  protected override readonly pages = new FlagshipStalls(
    this.props.zdid,
    (view) => this.setStateSafely({ view }),
    toFlagshipChoice(start.filters),
  );

  override state = { ...start, view: this.pages.view };

  protected override loadPanels = () => getFlagshipStallPanels(this.props.zdid);

  protected override tell(failure?: RequestError): void {
    if (failure && this.pages.view.rows.length > 0) toastFailure(failure, '获取档口列表数据异常');
  }

  protected override renderList(list: LongListOptions) {
    return (
      <PagedList
        {...list}
        pages={this.pages}
        view={this.state.view}
        renderItem={renderRow}
        keyExtractor={({ shop_id }) => String(shop_id)}
        onRefresh={this.refresh}
        waiting={<LoadingScreen style={styles.blank} />}
        whenEmpty={<Placeholder type="shop" title="暂无匹配的档口" style={styles.blank} />}
        placeholderStyle={styles.blank}
      />
    );
  }
}

const styles = Theme.createStyle({ blank: { minHeight: Theme.SCREEN_HEIGHT * 0.6 } });
