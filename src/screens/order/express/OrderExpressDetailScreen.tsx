import { SafeStateScreen, type ScreenProps } from '../../../components/base/SafeStateScreen';
import { menuHeader } from '../../../components/header/menuHeader';
import { LoadingScreen } from '../../../components/page/LoadingScreen';
import { Placeholder } from '../../../components/page/Placeholder';
import { Screen } from '../../../components/page/Screen';
import type { ExpressTrackInfo } from '../../../framework/api/records/express';
import type { PackageRecord } from '../../../framework/api/records/order';
import type { RequestError } from '../../../framework/api/RequestError';
import { toRequestError } from '../../../framework/api/toRequestError';
import { PullPage } from '../../../parts/list/PullPage';
import { toastFailure } from '../../../utils/common/toastFailure';
import { getOrderDetail } from '../../../utils/order/getOrderDetail';
import { ExpressInfoBlock } from './ExpressInfoBlock';
import { fetchTracks } from './fetchTracks';
import { LogisticsList } from './LogisticsList';
import { entriesOf } from './trackWords';

interface State {
  isLoading: boolean;
  isRefreshing: boolean;
  failure?: RequestError;
  pkg?: PackageRecord;
  info?: ExpressTrackInfo;
}

/** Where one package has been. */
export default class OrderExpressDetailScreen extends SafeStateScreen<
  ScreenProps<'ROUTES_ORDER_EXPRESS_DETAIL'>,
  State
> {
  override state: State = {
    isLoading: !this.navigationParams.pkg,
    isRefreshing: false,
    pkg: this.navigationParams.pkg,
    info: this.navigationParams.expressDetail,
  };

  override componentDidMount(): void {
    if (this.state.isLoading) void this.init();
  }

  private load = async (): Promise<void> => {
    const { orderId = '', pkgId } = this.navigationParams;
    const order = await getOrderDetail(String(orderId));
    const pkg = order.pkgs.find(({ id }) => String(id) === String(pkgId));
    this.setStateSafely({ pkg, failure: undefined });
    // The package can be shown without its tracks.
    const info = await fetchTracks(pkg).catch((error: unknown) => toastFailure(error, '获取物流详情失败'));
    this.setStateSafely({ info: info ?? undefined });
  };

  private init = async (): Promise<void> => {
    this.setStateSafely({ isLoading: true, failure: undefined });
    try {
      await this.load();
    } catch (error) {
      this.setStateSafely({ failure: toRequestError(error) });
    }
    this.setStateSafely({ isLoading: false });
  };

  private refresh = async (): Promise<void> => {
    this.setStateSafely({ isRefreshing: true });
    await this.load().catch((error: unknown) => toastFailure(error, '获取订单详情失败'));
    this.setStateSafely({ isRefreshing: false });
  };

  private renderContent() {
    const { isLoading, isRefreshing, failure, pkg, info } = this.state;
    if (isLoading) return <LoadingScreen />;
    if (failure) return <Placeholder errorCode={failure.code} buttonOnPress={() => void this.init()} />;
    const entries = entriesOf(info);
    return (
      <PullPage isRefreshing={isRefreshing} onRefresh={this.refresh}>
        <ExpressInfoBlock pkg={pkg} info={info} />
        {entries.length > 0 && <LogisticsList entries={entries} />}
      </PullPage>
    );
  }

  override render() {
    return (
      <Screen headerTitle="查看物流" headerProps={menuHeader}>
        {this.renderContent()}
      </Screen>
    );
  }
}
