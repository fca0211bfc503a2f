import { View } from 'react-native';
import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { SwitchTag } from '@/components/header/SwitchTag';
import { Placeholder } from '@/components/page/Placeholder';
import { Screen } from '@/components/page/Screen';
import { TabPages } from '@/components/tabs/TabPages';
import { TabSet } from '@/components/tabs/TabSet';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { updateOrderNavs } from '@/utils/order/orderNavs';
import { OrderLists } from '@/screens/order/mine/OrderLists';
import { orderHeader, OrderTabs } from '@/screens/order/mine/OrderTabs';
import { WaitingOrders } from '@/screens/order/mine/WaitingOrders';
import { LegacyOrderList } from './LegacyOrderList';

const toNewOrders = <SwitchTag onPress={() => Navigator.replace('ROUTES_ORDER_MY_ORDER', { nav: 'all' })} />;

/** The buyer's orders from the platform's earlier order system. */
@Store.connect(STATEKEYS.MY_ORDER_NAV_LIST_DEPRECATE)
export default class OrderMyOrderDeprecateScreen extends SafeStateScreen<
  ScreenProps<'ROUTES_ORDER_MY_ORDER_DEPRECATE'>,
  { tabIndex: number; isLoading: boolean }
> {
  private lists = new OrderLists();

  override state = { tabIndex: 0, isLoading: this.navs.length === 0 };

  override componentDidMount(): void {
    // A changed order may belong to another tab, so the lists refresh their first page.
    this.subscribeToChanges('legacyOrders', (changed) => this.lists.onOrdersChange(changed, true));
    if (this.navs.length === 0) void this.refreshTabs();
  }

  private get navs() {
    return Store.get(STATEKEYS.MY_ORDER_NAV_LIST_DEPRECATE) ?? [];
  }

  private refreshTabs = async (): Promise<void> => {
    this.setStateSafely({ isLoading: true });
    await updateOrderNavs();
    this.setStateSafely({ isLoading: false });
  };

  override render() {
    const { navs } = this;
    return (
      <Screen
        headerTitle="我的订单(旧)"
        headerProps={{
          titleExtra: !Theme.isEnlarged && toNewOrders,
          ...orderHeader('ROUTES_ORDER_SEARCH_RESULT_DEPRECATE'),
        }}
      >
        {navs.length === 0 && !this.state.isLoading ? (
          <Placeholder type="server" buttonOnPress={() => void this.refreshTabs()} />
        ) : (
          <TabSet
            tabs={navs.map(({ name, value }) => ({ key: value, label: name }))}
            index={this.state.tabIndex}
            onChange={(tabIndex) => this.setStateSafely({ tabIndex })}
          >
            {/* An enlarged header has no room beside its title. */}
            <OrderTabs>{Theme.isEnlarged && <View style={styles.switch}>{toNewOrders}</View>}</OrderTabs>
            {navs.length === 0 ? (
              <WaitingOrders hasPackages={false} />
            ) : (
              <TabPages>
                {navs.map(({ value: nav }) => (
                  <LegacyOrderList key={nav} choice={{ nav }} lists={this.lists} navs={navs} />
                ))}
              </TabPages>
            )}
          </TabSet>
        )}
      </Screen>
    );
  }
}

const styles = Theme.createStyle({ switch: { alignSelf: 'center', marginRight: 12 } });
