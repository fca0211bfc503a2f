import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { Screen } from '@/components/page/Screen';
import { Navigator } from '@/framework/navigation/Navigator';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { OrderLists } from '../OrderLists';
import { OrderList } from '../OrderList';
import { OrderSearchBar } from './OrderSearchBar';
import { fieldOf } from './searchFields';

/** The results of a search. A new one begins on the screen beneath. */
@Store.connect(STATEKEYS.SITE_LIST)
export default class OrderSearchResultScreen extends SafeStateScreen<ScreenProps<'ROUTES_ORDER_SEARCH_RESULT'>> {
  private query = {
    keyword: this.navigationParams.keyword ?? '',
    filterCode: this.navigationParams.filterCode ?? '',
  };
  private choice = { type: 'all', search: this.query };
  private lists = new OrderLists();

  override componentDidMount(): void {
    this.subscribeToChanges('orders', this.lists.onOrdersChange);
  }

  override render() {
    return (
      <Screen>
        <OrderSearchBar
          field={fieldOf(this.query.filterCode)}
          text={this.query.keyword}
          onPick={() => Navigator.back()}
          onClear={() => Navigator.back('ROUTES_ORDER_SEARCH_ENTRY', { keyword: '' })}
        />
        <OrderList choice={this.choice} lists={this.lists} sites={Store.get(STATEKEYS.SITE_LIST) ?? []} />
      </Screen>
    );
  }
}
