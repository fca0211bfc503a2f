import { useEffect, useState } from 'react';
import { ScrollView, Text } from 'react-native';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { Alert } from '@/components/overlay/Alert';
import * as Theme from '@/components/theme/Theme';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { useStored } from '@/framework/store/useStored';
import { currentSite } from '@/utils/market/currentSite';
import { KeywordTags, WaitingTags } from './KeywordTags';
import { loadHotWords } from './loadHotWords';
import type { SearchHistory } from './searchHistory';

interface Props {
  /** The kind of search: stalls have their own popular keywords. */
  kind: string;
  history: SearchHistory;
  hideHotSearch?: boolean;
  isDark?: boolean;
  /** Hidden behind suggestions. Stays mounted to keep its state. */
  isHidden?: boolean;
  onSearch: (keyword: string) => unknown;
}

const confirmClear = (history: SearchHistory): void =>
  Alert.alert({
    message: '确定删除全部历史记录？',
    cancelText: '取消',
    confirmText: '确定',
    onConfirm: () => Store.update(history, []),
  });

/** Keywords that can be searched without typing. */
export const SearchHistoryPanel = ({ kind, history, hideHotSearch, isDark, isHidden, onSearch }: Props) => {
  const [isHotShown, setHotShown] = useState(true);
  const searched = useStored(history) ?? [];
  const hot = useStored(kind === 'shop' ? STATEKEYS.SEARCH_HOT_SHOP : STATEKEYS.SEARCH_HOT_GOODS);
  const site = useStored(currentSite);
  useEffect(() => {
    if (!hideHotSearch) void loadHotWords();
  }, [site, hideHotSearch]);
  if (isHidden) return null;
  return (
    <ScrollView keyboardDismissMode="on-drag" style={[styles.panel, isDark && styles.dark]}>
      {searched.length > 0 && (
        <KeywordTags
          isDark={isDark}
          title="历史搜索"
          keywords={searched}
          onPress={onSearch}
          tool={{ label: '删除历史搜索', glyph: GLYPHS.bin, onPress: () => confirmClear(history) }}
        />
      )}
      {!hideHotSearch && hot?.length !== 0 && (
        <KeywordTags
          isDark={isDark}
          title="热门搜索"
          keywords={hot ?? []}
          onPress={onSearch}
          tool={{
            label: isHotShown ? '隐藏热门搜索' : '显示热门搜索',
            glyph: isHotShown ? GLYPHS.shown : GLYPHS.hidden,
            onPress: () => setHotShown(!isHotShown),
          }}
        >
          {isHotShown ? (
            !hot && <WaitingTags isDark={isDark} />
          ) : (
            <Text style={[Theme.commonStyles.list_placeholder, isDark && styles.hint]}>当前搜索发现已隐藏</Text>
          )}
        </KeywordTags>
      )}
    </ScrollView>
  );
};

const styles = Theme.createStyle({
  panel: { flex: 1, backgroundColor: Theme.color_background },
  dark: { backgroundColor: '#000' },
  hint: { color: Theme.color_gray },
});
