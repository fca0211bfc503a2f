import { Text } from 'react-native';
import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { LoadingScreen } from '@/components/page/LoadingScreen';
import { Placeholder } from '@/components/page/Placeholder';
import { Screen } from '@/components/page/Screen';
import { TabPages } from '@/components/tabs/TabPages';
import { TabSet } from '@/components/tabs/TabSet';
import * as Theme from '@/components/theme/Theme';
import type { OrderNavItem } from '@/framework/api/records/order';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { updateSites } from '@/utils/market/updateSites';
import { updateOrderNavs } from '@/utils/order/orderNavs';
import { OrderLists } from './OrderLists';
import { OrderList } from './OrderList';
import type { OrderChoice, OrderFilter } from './OrderPages';
import { orderHeader, OrderTabs } from './OrderTabs';
import { showOrderFilter } from './showOrderFilter';

interface State {
  navs: readonly OrderNavItem[];
  tabIndex: number;
  filter: OrderFilter;
  /** The tabs are loading. */
  isLoading: boolean;
}

const storedNavs = (): OrderNavItem[] =>
  (Store.get(STATEKEYS.MY_ORDER_NAV_LIST) ?? []).toSorted((one, other) => one.index - other.index);

const NO_FILTER: OrderFilter = { onlyOutOfStock: false, onlyPaySpread: false };

/** The buyer's orders, in the tabs that the platform names. */
@Store.connect(STATEKEYS.SITE_LIST)
export default class OrderMyOrderScreen extends SafeStateScreen<ScreenProps<'ROUTES_ORDER_MY_ORDER'>, State> {
  private lists = new OrderLists();
  /** By tab. A list reloads when it gets another object, so the same filter must give the same one. */
  private choices = new Map<string, OrderChoice>();

  override state: State = { ...this.tabsFor(storedNavs()), filter: NO_FILTER, isLoading: storedNavs().length === 0 };

  private tabsFor(navs: readonly OrderNavItem[]): Pick<State, 'navs' | 'tabIndex'> {
    const { nav = 'all' } = this.props.route?.params ?? {};
    return {
      navs,
      tabIndex: Math.max(
        0,
        navs.findIndex(({ name }) => name === nav),
      ),
    };
  }

  override componentDidMount(): void {
    this.subscribeToChanges('orders', this.lists.onOrdersChange);
    this.loadMissing();
    this.reloadAfterAway('a moment', this.loadMissing);
  }

  private loadMissing = (): void => {
    if (this.state.navs.length === 0) void this.refreshTabs();
    if (!Store.get(STATEKEYS.SITE_LIST)?.length) void updateSites();
  };

  /** Another screen may come back here with another tab. */
  override componentDidUpdate({ route }: ScreenProps<'ROUTES_ORDER_MY_ORDER'>): void {
    const nav = this.props.route?.params?.nav;
    if (nav !== route?.params?.nav) this.setStateSafely(this.tabsFor(this.state.navs));
  }

  private refreshTabs = async (): Promise<void> => {
    this.setStateSafely({ isLoading: true });
    await updateOrderNavs();
    const navs = storedNavs();
    this.setStateSafely({ ...this.tabsFor(navs), isLoading: false });
  };

  private onTabChange = (tabIndex: number): void => this.setStateSafely({ tabIndex });

  private choiceOf(type: string): OrderChoice {
    const { filter } = this.state;
    const cached = this.choices.get(type);
    if (cached?.filter === filter) return cached;
    const choice = { type, filter };
    this.choices.set(type, choice);
    return choice;
  }

  private showFilter = (): void =>
    showOrderFilter({ filter: this.state.filter, onConfirm: (filter) => this.setStateSafely({ filter }) });

  private renderBar() {
    const { filter } = this.state;
    const color = filter.onlyOutOfStock || filter.onlyPaySpread ? Theme.color_hightlight : Theme.color_base_;
    return (
      <OrderTabs>
        <PressArea aria-label="筛选" hitSlop={{ top: 8, bottom: 8 }} onPress={this.showFilter} style={styles.filter}>
          <Text style={[Theme.commonStyles.font_base, { color }]}>筛选</Text>
          <ZIcon type={GLYPHS.filter} size={14} color={color} marginLeft={4} />
        </PressArea>
      </OrderTabs>
    );
  }

  private renderWithoutTabs() {
    if (this.state.isLoading) return <LoadingScreen />;
    return <Placeholder type="server" buttonOnPress={() => void this.refreshTabs()} />;
  }

  override render() {
    const { navs, tabIndex } = this.state;
    const sites = Store.get(STATEKEYS.SITE_LIST) ?? [];
    return (
      <Screen headerTitle="我的订单" headerProps={orderHeader('ROUTES_ORDER_SEARCH_RESULT')}>
        {navs.length === 0 ? (
          this.renderWithoutTabs()
        ) : (
          <TabSet
            tabs={navs.map(({ name, desc }) => ({ key: name, label: desc }))}
            index={tabIndex}
            onChange={this.onTabChange}
          >
            {this.renderBar()}
            <TabPages>
              {navs.map(({ name }) => (
                <OrderList key={name} choice={this.choiceOf(name)} lists={this.lists} sites={sites} />
              ))}
            </TabPages>
          </TabSet>
        )}
      </Screen>
    );
  }
}

const styles = Theme.createStyle({
  filter: {
    flexDirection: 'row',
    alignItems: 'center',
    marginVertical: 8,
    paddingHorizontal: 16,
    borderLeftWidth: 1,
    borderLeftColor: Theme.color_gray,
  },
});
