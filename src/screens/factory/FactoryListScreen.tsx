import { createRef, type ReactElement } from 'react';
import { View } from 'react-native';
import { SafeStateScreen, type NavigationScreenProps } from '@/components/base/SafeStateScreen';
import { PressArea } from '@/components/form/PressArea';
import { ExtraButton } from '@/components/header/ExtraButton';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { Screen } from '@/components/page/Screen';
import { HeaderSearchBand } from '@/components/search/HeaderSearchBand';
import * as Theme from '@/components/theme/Theme';
import { factoryResults } from '@/filters/factory/factoryResults';
import type { FilterMap } from '@/filters/FilterPanel';
import { FilteredSearch } from '@/filters/results/FilteredSearch';
import { ResultBar } from '@/filters/results/ResultBar';
import { ApiClient } from '@/framework/api/ApiClient';
import type { Factory } from '@/framework/api/records/factory';
import { useStored } from '@/framework/store/useStored';
import { AdvertSwiper } from '@/parts/advert/AdvertSwiper';
import { shareFactoryList } from '@/parts/share/shareFactory';
import { LongList, type LongListRef } from '@/parts/list/LongList';
import { pagedState } from '@/parts/list/pagedState';
import { PagesConsumer } from '@/parts/list/usePages';
import { Resource } from '@/parts/loading/Resource';
import { currentSite } from '@/utils/market/currentSite';
import { FactoryKeywordChips } from './list/FactoryKeywordChips';
import { FactoryTipBar } from './list/FactoryTipBar';

interface State {
  /** As it stands in the search box. */
  keyword: string;
}

/** What stands above the factories, and the factories. */
type Entry = 'tip' | 'adverts' | 'bar' | 'keywords' | Factory;

const headEntries = ['tip', 'adverts', 'bar', 'keywords'] as const;
const banner = { width: Theme.SCREEN_WIDTH, height: (Theme.SCREEN_WIDTH * 320) / 750 };
/** The tip stays at the top until the bar takes its place. */
const STICKY = [headEntries.indexOf('tip'), headEntries.indexOf('bar')];

/** The factories of one city. */
class FactoryDirectory extends SafeStateScreen<NavigationScreenProps, State> {
  private search = new FilteredSearch(factoryResults);
  private keywords = new Resource(() => this.loadKeywords(), { reloadAfter: 'an hour' });
  private list = createRef<LongListRef>();

  override state: State = { keyword: '' };

  override componentDidMount(): void {
    this.connect(this.keywords);
  }

  private async loadKeywords(): Promise<string[]> {
    const { data } = await ApiClient.factory.getKeywordlist({ groupID: 2, isSort: true, page: 1 });
    return data.items.map(({ itemName }) => itemName);
  }

  private choose = async (filters: FilterMap): Promise<void> => {
    if (await this.search.choose(filters)) this.list.current?.scrollToTop();
  };

  private searchFor = async (keyword: string): Promise<void> => {
    this.setStateSafely({ keyword });
    if (await this.search.search(keyword.trim())) this.list.current?.scrollToTop();
  };

  private renderEntry = ({ item }: { item: Entry }): ReactElement | null => {
    const { keyword } = this.state;
    const { value, failure } = this.keywords.view;
    const keywords = value ?? (failure && []);
    const search = this.search.view;
    switch (item) {
      case 'tip':
        return <FactoryTipBar />;
      case 'adverts':
        return <AdvertSwiper placement="factory.ZGCLB" room={banner} />;
      case 'bar':
        return <ResultBar panels={search.panels} filters={search.filters} onChoose={this.choose} />;
      case 'keywords':
        return <FactoryKeywordChips keyword={keyword} keywords={keywords} onKeywordPress={this.searchFor} />;
      default:
        // The previous results stay until the new ones are loaded.
        return <View style={search.isChoosing && styles.old}>{factoryResults.renderRow(item, search.filters)}</View>;
    }
  };

  private renderPage = (search: typeof this.search.view) => {
    const { keyword } = this.state;
    const { whenEmpty, footer, ...list } = pagedState(this.search.pages, search.result, {
      onRefresh: this.search.refresh,
      waiting: factoryResults.waiting,
      whenEmpty: factoryResults.nothing,
    });
    return (
      <Screen>
        <HeaderSearchBand
          type="tab"
          backButton="left"
          pageName="找工厂"
          textInputProps={{
            placeholder: '输入关键词搜索',
            value: keyword,
            onChangeText: (text) => this.setStateSafely({ keyword: text }),
            onSubmitEditing: () => void this.searchFor(this.state.keyword),
          }}
          showClearButton={keyword !== ''}
          clearCallback={() => void this.searchFor('')}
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
          data={[...headEntries, ...search.result.rows]}
          extraData={[this.state, search, this.keywords.view]}
          renderItem={this.renderEntry}
          keyExtractor={(item) => (typeof item === 'string' ? item : String(item.id))}
          getItemType={(item) => (typeof item === 'string' ? item : 'factory')}
          stickyHeaderIndices={STICKY}
          footer={whenEmpty ?? footer}
        />
      </Screen>
    );
  };

  override render() {
    return <PagesConsumer pages={this.search}>{this.renderPage}</PagesConsumer>;
  }
}

/** The directory of factories. It begins anew for another city, which has categories of its own. */
export default function FactoryListScreen(props: NavigationScreenProps) {
  return <FactoryDirectory key={useStored(currentSite)} {...props} />;
}

const styles = Theme.createStyle({
  old: { opacity: 0.4 },
  share: { padding: 8, marginLeft: 4 },
});
