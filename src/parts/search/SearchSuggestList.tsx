import { memo } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';
import type { Suggestion } from '@/utils/search/getSearchSuggest';

interface Props {
  suggestList: readonly Suggestion[];
  isDark?: boolean;
  /** Puts a suggestion into the field for editing. */
  onKeySelect: (keyword: string) => void;
  onKeySearch: (keyword: string) => unknown;
}

/** The suggestions below a search field. A stall is opened, a keyword is searched. */
export const SearchSuggestList = memo(function SearchSuggestList(props: Props) {
  const { suggestList, isDark, onKeySelect, onKeySearch } = props;
  if (suggestList.length === 0) return null;
  const press = ({ keyword, shopID }: Suggestion): unknown =>
    shopID ? Navigator.to('ROUTES_SHOP_DETAIL', { id: shopID }) : onKeySearch(keyword);
  return (
    <ScrollView showsVerticalScrollIndicator={false} style={[styles.list, isDark && styles.dark]}>
      {suggestList.map((suggestion) => (
        <View key={suggestion.shopID ?? suggestion.keyword} style={[styles.row, isDark && styles.darkRow]}>
          <PressArea onPress={() => press(suggestion)} style={styles.word}>
            <Text numberOfLines={1} style={[Theme.commonStyles.list_title, isDark && styles.light]}>
              {suggestion.keyword}
            </Text>
          </PressArea>
          <PressArea
            keepsFocus
            aria-label={`填入${suggestion.keyword}`}
            onPress={() => onKeySelect(suggestion.keyword)}
            style={styles.arrow}
          >
            <ZIcon type={GLYPHS.intoField} size={14} color={isDark ? Theme.color_gray : Theme.color_default_font} />
          </PressArea>
        </View>
      ))}
    </ScrollView>
  );
});

const styles = Theme.createStyle({
  list: { flex: 1, paddingLeft: 16, backgroundColor: Theme.color_background },
  dark: { backgroundColor: '#000' },
  light: { color: Theme.color_background },
  darkRow: { borderBottomColor: Theme.alpha(Theme.color_background, 0.2) },
  row: { ...Theme.borderStyle.border_bottom_shallow, height: 48, flexDirection: 'row' },
  word: { flex: 1, justifyContent: 'center' },
  arrow: { width: 48, alignItems: 'center', justifyContent: 'center' },
});
