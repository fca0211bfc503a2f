import { createRef, type ReactElement } from 'react';
import { View } from 'react-native';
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
import { factoryResults } from '../../filters/factory/factoryResults';
import type { FilterMap } from '../../filters/FilterPanel';
import { FilteredSearch } from '../../filters/results/FilteredSearch';
import { ResultBar } from '../../filters/results/ResultBar';
import { ApiClient } from '../../framework/api/ApiClient';
import type { Factory } from '../../framework/api/records/factory';
import { AdvertSwiper } from '../../parts/advert/AdvertSwiper';
import type { FactoryFilters } from '../../parts/factory/FactoryPages';
import { shareFactoryList } from '../../parts/share/shareFactory';
import { LongList, type LongListRef } from '../../parts/list/LongList';
import { pagedState } from '../../parts/list/pagedState';
import { FactoryKeywordChips } from './list/FactoryKeywordChips';
import { FactoryTipBar } from './list/FactoryTipBar';

interface State {
  search: FilteredSearch<Factory, FactoryFilters>['view'];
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
  private search = new FilteredSearch(factoryResults, '', (search) => this.setStateSafely({ search }));
  private list = createRef<LongListRef>();

  override state: State = { search: this.search.view, keyword: '', keywords: [] };

  override componentDidMount(): void {
    void this.search.refresh();
    void this.loadKeywords();
  }

  override componentWillUnmount(): void {
    this.setUnmount();
    this.search.stop();
  }

  private async loadKeywords(): Promise<void> {
    try {
      const { data } = await ApiClient.factory.getKeywordlist({ groupID: 2, isSort: true, page: 1 });
      this.setStateSafely({ keywords: data.items.map(({ itemName }) => itemName) });
    } catch (error) {
      console.log('工厂关键词未读取', error);
    }
  }

  private choose = async (filters: FilterMap): Promise<void> => {
    if (await this.search.choose(filters)) this.list.current?.scrollToTop();
  };

  private find = async (keyword: string): Promise<void> => {
    this.setStateSafely({ keyword });
    if (await this.search.search(keyword.trim())) this.list.current?.scrollToTop();
  };

  private renderEntry = ({ item }: { item: Entry }): ReactElement | null => {
    const { keyword, keywords, search } = this.state;
    switch (item) {
      case 'tip':
        return <FactoryTipBar />;
      case 'adverts':
        return <AdvertSwiper placement="factory.ZGCLB" />;
      case 'bar':
        return <ResultBar panels={search.panels} filters={search.filters} onChoose={this.choose} />;
      case 'keywords':
        return <FactoryKeywordChips keyword={keyword} keywords={keywords} onKeywordPress={this.find} />;
      default:
        // Those of the last choice stay until the new ones are there.
        return <View style={search.isChoosing && styles.old}>{factoryResults.renderRow(item, search.filters)}</View>;
    }
  };

  override render() {
    const { search, keyword } = this.state;
    const { result: view } = search;
    const { whenEmpty, footer, ...list } = pagedState({
      pages: this.search.pages,
      view,
      onRefresh: this.search.refresh,
      waiting: <LoadingScreen style={styles.page} />,
      whenEmpty: <Placeholder type="noData" title={factoryResults.nothing} style={styles.page} />,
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
            onSubmitEditing: () => void this.find(this.state.keyword),
          }}
          showClearButton={keyword !== ''}
          clearCallback={() => void this.find('')}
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
  old: { opacity: 0.4 },
  page: { minHeight: Theme.SCREEN_HEIGHT * 0.55 },
  share: { padding: 8, marginLeft: 4 },
});
