import { startTransition, type ReactNode } from 'react';
import type { TextInput } from 'react-native';
import { SafeStateComp } from '@/components/base/SafeStateComp';
import type { NavigationScreenProps } from '@/components/base/SafeStateScreen';
import { Screen, type ScreenProps } from '@/components/page/Screen';
import { HeaderSearchBand, type HeaderSearchBandProps } from '@/components/search/HeaderSearchBand';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';
import type { Suggestion } from '@/utils/search/getSearchSuggest';
import { SearchSuggestList } from './SearchSuggestList';
import { Suggestions } from './Suggestions';

/** Props of the content below the field, which can also start a search. */
export interface BelowField {
  search: (keyword: string) => unknown;
  /** Hidden behind suggestions, but still mounted. */
  isHidden: boolean;
}

interface Props extends Pick<NavigationScreenProps, 'navigation'> {
  placeholder: string;
  /** The field's initial text. A new record with another keyword resets the field. */
  start?: { keyword?: string };
  suggest: (keyword: string) => Promise<readonly Suggestion[]>;
  /** What is searched for: another kind has other suggestions. */
  kind?: string;
  /** Called only with a keyword that isn't blank. */
  onSearch: (keyword: string) => unknown;
  /** Called when an empty text is submitted. */
  onNothing?: () => void;
  /** Stand between the field and the suggestions. */
  tabs?: ReactNode;
  children?: (below: BelowField) => ReactNode;
  isDark?: boolean;
  band?: Omit<HeaderSearchBandProps, 'textInputProps'>;
  screen?: Omit<ScreenProps, 'children'>;
}

interface State {
  keyword: string;
  suggestions: readonly Suggestion[];
}

/** A search page: a field with the keyboard open, and suggestions below. */
export class SearchEntryPage extends SafeStateComp<Props, State> {
  override state: State = { keyword: this.props.start?.keyword ?? '', suggestions: [] };

  private input: TextInput | null = null;
  private suggestions = new Suggestions(
    (keyword) => this.props.suggest(keyword),
    (suggestions) => this.setStateSafely({ suggestions }),
  );

  override componentDidMount(): void {
    void this.focusField();
    this.addCleanup(
      this.props.navigation?.addListener('focus', () => void this.focusField()),
      () => this.suggestions.stop(),
    );
    void this.suggestions.fetchFor(this.state.keyword, 0);
  }

  override componentDidUpdate(last: Props): void {
    const { start, kind } = this.props;
    if (start !== last.start && start?.keyword !== undefined) this.type(start.keyword);
    else if (kind !== last.kind) void this.suggestions.fetchFor(this.state.keyword);
  }

  /** Opens the keyboard when the screen has slid in. */
  private async focusField(): Promise<void> {
    await Navigator.checkTransition();
    if (!this.unmount) this.input?.focus();
  }

  private type = (keyword: string): void => {
    this.setStateSafely({ keyword });
    void this.suggestions.fetchFor(keyword);
  };

  private clear = (): void => {
    this.type('');
    this.input?.focus();
  };

  private search = async (words: string): Promise<void> => {
    const keyword = words.trim();
    if (!keyword) return this.props.onNothing?.();
    // Opening the results has priority over updating this page beneath them.
    if (keyword !== this.state.keyword) startTransition(() => this.type(keyword));
    // People who type fast may submit before the screen has slid in.
    const transition = Navigator.checkTransition();
    if (transition !== true) await transition;
    await this.props.onSearch(keyword);
  };

  override render() {
    const { placeholder, tabs, children, isDark, band, screen } = this.props;
    const { keyword, suggestions } = this.state;
    return (
      <Screen style={styles.page} {...screen}>
        <HeaderSearchBand
          type="tab"
          backButton="right"
          darkModel={isDark}
          textInputProps={{
            value: keyword,
            placeholder,
            maxLength: 100,
            onChangeText: this.type,
            onSubmitEditing: () => void this.search(this.state.keyword),
            getInputRef: (input) => (this.input = input),
          }}
          showClearButton={keyword !== ''}
          clearCallback={this.clear}
          {...band}
        />
        {tabs}
        <SearchSuggestList
          isDark={isDark}
          suggestList={suggestions}
          onKeySelect={this.type}
          onKeySearch={this.search}
        />
        {children?.({ search: this.search, isHidden: suggestions.length > 0 })}
      </Screen>
    );
  }
}

const styles = Theme.createStyle({
  page: { backgroundColor: Theme.color_background },
});
