import { AppState, View, type Animated } from 'react-native';
import { afterInteractions } from '../../../components/base/afterInteractions';
import { SafeStateComp } from '../../../components/base/SafeStateComp';
import type { NavigationScreenProps } from '../../../components/base/SafeStateScreen';
import { LoadingScreen } from '../../../components/page/LoadingScreen';
import { Placeholder } from '../../../components/page/Placeholder';
import { ScrollTabs } from '../../../components/tabs/ScrollTabs';
import { ScrollTabsNav } from '../../../components/tabs/ScrollTabsNav';
import * as Theme from '../../../components/theme/Theme';
import { ApiClient } from '../../../framework/api/ApiClient';
import type { OrderRecord, PackageRecord } from '../../../framework/api/records/order';
import type { DaifaTeam } from '../../../framework/api/records/team';
import type { RequestError } from '../../../framework/api/RequestError';
import { toRequestError } from '../../../framework/api/toRequestError';
import { Store } from '../../../framework/store/Store';
import { STATEKEYS } from '../../../framework/store/stateKeys';
import { PullPage } from '../../../parts/list/PullPage';
import { toastFailure } from '../../../utils/common/toastFailure';
import { readClockLead } from '../../../utils/date/serverClock';
import { getOrderDetail } from '../../../utils/order/getOrderDetail';
import { updateMyOrderList, updateMyOrderSearchList } from '../../../utils/order/orderRefresh';
import { getUserPickUpInfo } from '../../../utils/user/getUserPickUpInfo';
import { InsetCard } from './InsetCard';
import { showUnasked } from './notices';
import { OrderDetailActionBar } from './OrderDetailActionBar';
import { OrderInfoBlock } from './OrderInfoBlock';
import { OrderPackagePanel } from './OrderPackagePanel';
import { PaidAmounts } from './PaidAmounts';

interface Props {
  orderId: string;
  /** Of the package to begin with; -1 for the order's own page. */
  packageIndex: number;
  navigation: NavigationScreenProps['navigation'];
}

interface State {
  order?: OrderRecord;
  clockLead: number;
  failure?: RequestError;
  isRefreshing: boolean;
  tabIndex: number;
  pageX?: Animated.Value;
  team?: DaifaTeam;
  pickUpInfo?: { isOnlySelfPickUpOrder: boolean };
}

const TEAM_CACHE = { maxCacheTimes: 3, expire: 300 };
/** The buyer has seen the order before anything is laid over it. */
const NOTICE_DELAY = 1000;

/** One order: in a column, or in tabs where it has several packages. */
@Store.connect(STATEKEYS.ORDER_DETAIL_REFRESH_TRIGGER)
export class OrderDetailContent extends SafeStateComp<Props, State> {
  override state: State = { clockLead: 0, isRefreshing: false, tabIndex: this.props.packageIndex + 1 };

  /** Only the latest answer counts. */
  private run = 0;
  private stopListening: (() => void)[] = [];

  override componentDidMount(): void {
    void this.begin();
    const phone = AppState.addEventListener('change', (state) => state === 'active' && this.lookAgain());
    const stop = this.props.navigation?.addListener('focus', this.lookAgain);
    this.stopListening = [() => phone.remove(), ...(stop ? [stop] : [])];
  }

  override componentDidUpdate(): void {
    if (!Store.get(STATEKEYS.ORDER_DETAIL_REFRESH_TRIGGER)) return;
    Store.update(STATEKEYS.ORDER_DETAIL_REFRESH_TRIGGER, false);
    this.lookAgain();
  }

  override componentWillUnmount(): void {
    this.setUnmount();
    for (const stop of this.stopListening) stop();
    // The lists beneath show the order as it was seen here.
    updateMyOrderList([this.props.orderId]);
    updateMyOrderSearchList([this.props.orderId]);
  }

  private load = async (): Promise<OrderRecord> => {
    const run = (this.run += 1);
    const [order, clockLead] = await Promise.all([getOrderDetail(this.props.orderId), readClockLead()]);
    if (run === this.run) this.setStateSafely({ order, clockLead, failure: undefined });
    return order;
  };

  private begin = async (): Promise<void> => {
    this.setStateSafely({ failure: undefined });
    try {
      await afterInteractions();
      const order = await this.load();
      const timer = setTimeout(() => this.state.order && showUnasked(this.state.order), NOTICE_DELAY);
      this.stopListening.push(() => clearTimeout(timer));
      await this.loadRest(order);
    } catch (error) {
      this.setStateSafely({ failure: toRequestError(error) });
    }
  };

  /** The page can do without either. */
  private async loadRest({ serviceTeamID }: OrderRecord): Promise<void> {
    const [team, pickUpInfo] = await Promise.all([
      ApiClient.warehouse.getTeam({ id: serviceTeamID }, { cache: TEAM_CACHE, isThrowError: false }),
      getUserPickUpInfo(),
    ]);
    this.setStateSafely({ team: team?.data, pickUpInfo });
  }

  /** Something may have changed, here or on a second phone. What is shown stays until that is known. */
  private lookAgain = (): void => {
    if (this.state.order) this.load().catch((error: unknown) => console.log('订单未更新', error));
  };

  private refresh = async (): Promise<void> => {
    this.setStateSafely({ isRefreshing: true });
    try {
      await this.load();
    } catch (error) {
      toastFailure(error, '获取订单详情数据失败');
    }
    this.setStateSafely({ isRefreshing: false });
  };

  private changeTab = (tabIndex: number): void => this.setStateSafely({ tabIndex });

  private renderPackage(order: OrderRecord, pkg: PackageRecord) {
    const { team, clockLead } = this.state;
    return (
      <OrderPackagePanel
        key={pkg.id}
        order={order}
        pkg={pkg}
        team={team}
        clockLead={clockLead}
        onTimeUp={this.lookAgain}
      />
    );
  }

  private renderColumn(order: OrderRecord) {
    const { isRefreshing, pickUpInfo } = this.state;
    const [only] = order.pkgs;
    return (
      <>
        <PullPage isRefreshing={isRefreshing} onRefresh={this.refresh}>
          {only ? this.renderPackage(order, only) : <View style={styles.gap} />}
          <OrderInfoBlock order={order} />
        </PullPage>
        <OrderDetailActionBar order={order} pkg={only} pickUpInfo={pickUpInfo} />
      </>
    );
  }

  private renderTabs(order: OrderRecord) {
    const { isRefreshing, pickUpInfo, tabIndex, pageX } = this.state;
    const tabs = [
      { key: '-1', label: '详情' },
      ...order.pkgs.map(({ id, index }) => ({ key: id, label: `包裹${index}` })),
    ];
    const place = tabIndex < tabs.length ? tabIndex : 0;
    return (
      <>
        <View style={styles.bar}>
          <ScrollTabsNav
            stateKey={tabs.length}
            tabList={tabs}
            pageX={pageX}
            defaultItemsActive={tabs.map((_, index) => index === place)}
            onPress={this.changeTab}
            itemStyle={{ height: 44, minWidth: Theme.SCREEN_WIDTH / tabs.length }}
          />
        </View>
        <ScrollTabs
          tabIndex={place}
          onTabChanged={this.changeTab}
          getPageX={(value) => this.setStateSafely({ pageX: value })}
        >
          <View style={styles.page}>
            <PullPage isRefreshing={isRefreshing} onRefresh={this.refresh}>
              <View style={styles.gap} />
              <OrderInfoBlock order={order} />
            </PullPage>
            <OrderDetailActionBar order={order} pickUpInfo={pickUpInfo} />
          </View>
          {order.pkgs.map((pkg) => (
            <View key={pkg.id} style={styles.page}>
              <PullPage isRefreshing={isRefreshing} onRefresh={this.refresh}>
                {this.renderPackage(order, pkg)}
                <InsetCard>
                  <PaidAmounts pkgs={[pkg]} />
                </InsetCard>
              </PullPage>
              <OrderDetailActionBar order={order} pkg={pkg} pickUpInfo={pickUpInfo} />
            </View>
          ))}
        </ScrollTabs>
      </>
    );
  }

  override render() {
    const { order, failure } = this.state;
    if (order) return order.pkgs.length > 1 ? this.renderTabs(order) : this.renderColumn(order);
    if (failure)
      return <Placeholder errorCode={failure.code} title={failure.msg} buttonOnPress={() => void this.begin()} />;
    return <LoadingScreen />;
  }
}

const styles = Theme.createStyle({
  bar: { ...Theme.borderStyle.border_bottom_shallow, backgroundColor: Theme.color_background },
  page: { flex: 1 },
  gap: { height: 8 },
});
