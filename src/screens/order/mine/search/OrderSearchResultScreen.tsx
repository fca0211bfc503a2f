import { AppState } from 'react-native';
import { SafeStateScreen, type ScreenProps } from '../../../../components/base/SafeStateScreen';
import { Screen } from '../../../../components/page/Screen';
import { Navigator } from '../../../../framework/navigation/Navigator';
import { Store } from '../../../../framework/store/Store';
import { STATEKEYS } from '../../../../framework/store/stateKeys';
import { OpenLists } from '../OpenLists';
import { OrderList } from '../OrderList';
import { OrderSearchBar } from './OrderSearchBar';
import { fieldOf } from './searchFields';

/** The orders that a search has found. They are searched anew on the screen beneath. */
@Store.connect(STATEKEYS.SITE_LIST)
export default class OrderSearchResultScreen extends SafeStateScreen<ScreenProps<'ROUTES_ORDER_SEARCH_RESULT'>> {
  private query = {
    keyword: this.navigationParams.keyword ?? '',
    filterCode: this.navigationParams.filterCode ?? '',
  };
  private choice = { type: 'all', search: this.query };
  private lists = new OpenLists({
    ids: STATEKEYS.ORDER_SEARCH_LIST_REFRESH_IDS,
    trigger: STATEKEYS.ORDER_SEARCH_LIST_REFRESH_TRIGGER,
  });
  private stopListening: (() => void)[] = [];

  override componentDidMount(): void {
    this.lists.listen();
    const phone = AppState.addEventListener('change', (state) => state === 'active' && this.lists.lookAgain());
    const stop = this.props.navigation?.addListener('focus', () => this.lists.lookAgain());
    this.stopListening = [() => phone.remove(), () => this.lists.stop(), ...(stop ? [stop] : [])];
  }

  override componentWillUnmount(): void {
    this.setUnmount();
    for (const stop of this.stopListening) stop();
  }

  private clear = (): void => {
    this.navigationParams.clearKeyword?.();
    Navigator.back();
  };

  override render() {
    return (
      <Screen>
        <OrderSearchBar
          field={fieldOf(this.query.filterCode)}
          text={this.query.keyword}
          onPick={() => Navigator.back()}
          onClear={this.clear}
        />
        <OrderList choice={this.choice} lists={this.lists} sites={Store.get(STATEKEYS.SITE_LIST) ?? []} />
      </Screen>
    );
  }
}
