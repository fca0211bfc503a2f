import { ScrollView } from 'react-native';
import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { Alert } from '@/components/overlay/Alert';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { KeywordTags } from '@/parts/search/KeywordTags';
import { saveKeyword } from '@/parts/search/searchHistory';
import { FieldList } from './FieldList';
import { createInputRef, OrderSearchBar } from './OrderSearchBar';
import { fieldOf, getOrderSearchQuery, legacyField, type OrderSearchField } from './searchFields';

interface State {
  field: OrderSearchField;
  text: string;
  isPicking: boolean;
}

const { ORDER_SEARCH_HISTORY } = STATEKEYS;

const confirmClear = (): void =>
  Alert.alert({
    message: '确定删除全部历史记录？',
    cancelText: '取消',
    confirmText: '确定',
    onConfirm: () => Store.update(ORDER_SEARCH_HISTORY, []),
  });

@Store.connect(ORDER_SEARCH_HISTORY)
export default class OrderSearchEntryScreen extends SafeStateScreen<ScreenProps<'ROUTES_ORDER_SEARCH_ENTRY'>, State> {
  private isForLegacy = this.navigationParams.resultRoute === 'ROUTES_ORDER_SEARCH_RESULT_DEPRECATE';

  override state: State = { field: this.isForLegacy ? legacyField : fieldOf(''), text: '', isPicking: false };

  private input = createInputRef();

  override componentDidMount(): void {
    this.addCleanup(this.props.navigation?.addListener('focus', () => void this.focus()));
    void this.focus();
  }

  /** The results come back here with the text to edit. */
  override componentDidUpdate({ route }: ScreenProps<'ROUTES_ORDER_SEARCH_ENTRY'>): void {
    const { params } = this.props.route ?? {};
    if (params !== route?.params && params?.keyword !== undefined) this.change(params.keyword);
  }

  /** Waits for the transition, which an opening keyboard would disturb. */
  private focus = async (): Promise<void> => {
    await Navigator.checkTransition();
    if (this.page.isInSight()) this.input.current?.focus();
  };

  private change = (text: string): void => this.setStateSafely({ text });
  private clear = (): void => this.setStateSafely({ text: '' });
  private togglePicking = (): void => this.setStateSafely({ isPicking: !this.state.isPicking });
  private choose = (field: OrderSearchField): void => this.setStateSafely({ field, isPicking: false });

  private search = (text = this.state.text): void => {
    const query = getOrderSearchQuery(this.state.field, text);
    if (!query.keyword) return;
    this.setStateSafely({ text, isPicking: false });
    saveKeyword(ORDER_SEARCH_HISTORY, query.keyword);
    const { resultRoute = 'ROUTES_ORDER_SEARCH_RESULT' } = this.navigationParams;
    Navigator.to(resultRoute, query);
  };

  override render() {
    const { field, text, isPicking } = this.state;
    const history = Store.get(ORDER_SEARCH_HISTORY) ?? [];
    return (
      <Screen style={styles.page}>
        <OrderSearchBar
          field={field}
          text={text}
          isPicking={isPicking}
          onPick={this.isForLegacy ? undefined : this.togglePicking}
          onClear={this.clear}
          typing={{ ref: this.input, onChange: this.change, onSubmit: () => this.search() }}
        />
        <ScrollView keyboardDismissMode="on-drag">
          {history.length > 0 && (
            <KeywordTags
              title="历史搜索"
              keywords={history}
              onPress={this.search}
              tool={{ label: '删除历史搜索', glyph: GLYPHS.bin, onPress: confirmClear }}
            />
          )}
        </ScrollView>
        {isPicking && <FieldList chosen={field} onChoose={this.choose} onClose={this.togglePicking} />}
      </Screen>
    );
  }
}

const styles = Theme.createStyle({ page: { backgroundColor: Theme.color_background } });
