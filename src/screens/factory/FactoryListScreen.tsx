import { createRef, type ReactElement } from 'react';
import { SafeStateScreen, type NavigationScreenProps } from '../../components/base/SafeStateScreen';
import { PressArea } from '../../components/form/PressArea';
import { ExtraButton } from '../../components/header/ExtraButton';
import { GLYPHS } from '../../components/icon/GLYPHS';
import { ZIcon } from '../../components/icon/ZIcon';
import { LoadingScreen } from '../../components/page/LoadingScreen';
import { Placeholder } from '../../components/page/Placeholder';
import { Screen } from '../../components/page/Screen';
import { HeaderSearchBand } from '../../components/search/HeaderSearchBand';
import * as Theme from '../../components/theme/Theme';
import { ApiClient } from '../../framework/api/ApiClient';
import type { Factory } from '../../framework/api/records/factory';
import { AdvertSwiper } from '../../parts/advert/AdvertSwiper';
import { FactoryListItem } from '../../parts/factory/FactoryListItem';
import { factoryOrders, type FactorySort } from '../../parts/factory/factoryOrders';
import { FactoryPages, type FactoryFilters } from '../../parts/factory/FactoryPages';
import { shareFactoryList } from '../../parts/share/shareFactory';
import { LongList, type LongListRef } from '../../parts/list/LongList';
import { OrderBar } from '../../parts/list/OrderBar';
import { pagedState } from '../../parts/list/pagedState';
import type { PagesView } from '../../parts/list/Pages';
import { toastFailure } from '../../utils/common/toastFailure';
import { passLogin } from '../../utils/user/passLogin';
import { FactoryKeywordChips } from './list/FactoryKeywordChips';
import { FactoryTipBar } from './list/FactoryTipBar';

interface State {
  view: PagesView<Factory>;
  sort: FactorySort;
  /** As it stands in the search box. */
  keyword: string;
  keywords: readonly string[];
}

/** What stands above the factories, and the factories. */
type Entry = 'tip' | 'adverts' | 'bar' | 'keywords' | Factory;

const heads = ['tip', 'adverts', 'bar', 'keywords'] as const;
/** The tip stays at the top until the bar takes its place. */
const STICKY = [heads.indexOf('tip'), heads.indexOf('bar')];

/** The directory of factories. */
export default class FactoryListScreen extends SafeStateScreen<NavigationScreenProps, State> {
  private factories = new FactoryPages({}, (view) => this.setStateSafely({ view }));
  private list = createRef<LongListRef>();

  override state: State = { view: this.factories.view, sort: 'created', keyword: '', keywords: [] };

  override componentDidMount(): void {
    void this.factories.refresh();
    void this.loadKeywords();
  }

  override componentWillUnmount(): void {
    this.setUnmount();
    this.factories.stop();
  }

  private async loadKeywords(): Promise<void> {
    try {
      const { data } = await ApiClient.factory.getKeywordlist({ groupID: 2, isSort: true, page: 1 });
      this.setStateSafely({ keywords: data.items.map(({ itemName }) => itemName) });
    } catch (error) {
      console.log('工厂关键词未读取', error);
    }
  }

  private choose = async (filters: FactoryFilters): Promise<void> => {
    this.list.current?.scrollToTop();
    const failure = await this.factories.choose(filters);
    if (failure && this.factories.view.rows.length > 0) toastFailure(failure, '加载数据失败。');
  };

  private search = (keyword: string): Promise<void> => {
    this.setStateSafely({ keyword });
    return this.choose({ sort: this.state.sort, keyword: keyword.trim() || undefined });
  };

  private order = async (sort: FactorySort): Promise<void> => {
    if (sort === 'collect' && !(await passLogin())) return;
    this.setStateSafely({ sort });
    await this.choose({ sort, keyword: this.state.keyword.trim() || undefined });
  };

  private refresh = async (): Promise<void> => {
    const failure = await this.factories.refresh();
    if (failure && this.factories.view.rows.length > 0) toastFailure(failure, '加载数据失败。');
  };

  private renderEntry = ({ item }: { item: Entry }): ReactElement | null => {
    const { keyword, keywords, sort } = this.state;
    switch (item) {
      case 'tip':
        return <FactoryTipBar />;
      case 'adverts':
        return <AdvertSwiper placement="factory.ZGCLB" />;
      case 'bar':
        return <OrderBar orders={factoryOrders} chosen={sort} onChange={this.order} />;
      case 'keywords':
        return <FactoryKeywordChips keyword={keyword} keywords={keywords} onKeywordPress={this.search} />;
      default:
        return <FactoryListItem item={item} isAlwaysShowIntentionCount={sort === 'intentionCount'} />;
    }
  };

  override render() {
    const { view, keyword } = this.state;
    const { whenEmpty, footer, ...list } = pagedState({
      pages: this.factories,
      view,
      onRefresh: this.refresh,
      waiting: <LoadingScreen style={styles.page} />,
      whenEmpty: <Placeholder type="noData" title="暂无匹配工厂" style={styles.page} />,
      placeholderStyle: styles.page,
    });
    return (
      <Screen>
        <HeaderSearchBand
          type="tab"
          backButton="left"
          textInputProps={{
            placeholder: '输入关键词搜索',
            value: keyword,
            onChangeText: (text) => this.setStateSafely({ keyword: text }),
            onSubmitEditing: () => void this.search(this.state.keyword),
          }}
          showClearButton={keyword !== ''}
          clearCallback={() => void this.search('')}
          renderCustomRightComp={() => (
            <>
              <PressArea aria-label="分享" onPress={shareFactoryList} style={styles.share}>
                <ZIcon type={GLYPHS.share} size={20} color={Theme.color_base_} />
              </PressArea>
              <ExtraButton type="more" iconColor={Theme.color_base_} />
            </>
          )}
        />
        <LongList<Entry>
          {...list}
          ref={this.list}
          data={[...heads, ...view.rows]}
          extraData={this.state}
          renderItem={this.renderEntry}
          keyExtractor={(item) => (typeof item === 'string' ? item : String(item.id))}
          getItemType={(item) => (typeof item === 'string' ? item : 'factory')}
          stickyHeaderIndices={STICKY}
          footer={whenEmpty ?? footer}
        />
      </Screen>
    );
  }
}

const styles = Theme.createStyle({
  page: { minHeight: Theme.SCREEN_HEIGHT * 0.55 },
  share: { padding: 8, marginLeft: 4 },
});
