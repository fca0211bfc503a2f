import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { Screen } from '@/components/page/Screen';
import { Navigator } from '@/framework/navigation/Navigator';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { OrderLists } from '@/screens/order/mine/OrderLists';
import { OrderSearchBar } from '@/screens/order/mine/search/OrderSearchBar';
import { legacyField } from '@/screens/order/mine/search/searchFields';
import { LegacyOrderList } from './LegacyOrderList';

/** The results of a search in the older orders. A new one begins on the screen beneath. */
@Store.connect(STATEKEYS.MY_ORDER_NAV_LIST_DEPRECATE)
export default class OrderSearchResultDeprecateScreen extends SafeStateScreen<
  ScreenProps<'ROUTES_ORDER_SEARCH_RESULT_DEPRECATE'>
> {
  private choice = { nav: 'all', keyword: this.navigationParams.keyword ?? '' };
  private lists = new OrderLists();

  override componentDidMount(): void {
    this.subscribeToChanges('legacyOrders', this.lists.onOrdersChange);
  }

  override render() {
    return (
      <Screen>
        <OrderSearchBar
          field={legacyField}
          text={this.choice.keyword}
          onPick={() => Navigator.back()}
          onClear={() => Navigator.back('ROUTES_ORDER_SEARCH_ENTRY', { keyword: '' })}
        />
        <LegacyOrderList
          choice={this.choice}
          lists={this.lists}
          navs={Store.get(STATEKEYS.MY_ORDER_NAV_LIST_DEPRECATE) ?? []}
        />
      </Screen>
    );
  }
}
