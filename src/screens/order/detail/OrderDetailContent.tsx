import { afterInteractions } from '../../../components/base/afterInteractions';
import type { Look } from '../../../components/base/hearChanges';
import { SafeStateComp } from '../../../components/base/SafeStateComp';
import { Placeholder } from '../../../components/page/Placeholder';
import { ApiClient } from '../../../framework/api/ApiClient';
import type { OrderRecord } from '../../../framework/api/records/order';
import type { RequestError } from '../../../framework/api/RequestError';
import { toRequestError } from '../../../framework/api/toRequestError';
import { changes } from '../../../framework/events/changes';
import { toastFailure } from '../../../utils/common/toastFailure';
import { readClockLead } from '../../../utils/date/serverClock';
import { getOrderDetail } from '../../../utils/order/getOrderDetail';
import { getUserPickUpInfo } from '../../../utils/user/getUserPickUpInfo';
import { showUnasked } from './notices';
import { OrderDetailPages, type KnownOrder } from './OrderDetailPages';
import { WaitingOrder } from './WaitingOrder';

interface Props {
  orderId: string;
  /** Of the package to begin with; -1 for the order's own page. */
  packageIndex: number;
}

interface State extends Partial<KnownOrder> {
  clockLead: number;
  failure?: RequestError;
  isRefreshing: boolean;
}

const TEAM_CACHE = { maxCacheTimes: 3, expire: 300 };
/** The buyer has seen the order before anything is laid over it. */
const NOTICE_DELAY = 1000;

/** Loads one order, and again whenever something may have changed. */
export class OrderDetailContent extends SafeStateComp<Props, State> {
  override state: State = { clockLead: 0, isRefreshing: false };

  /** Only the latest answer counts. */
  private run = 0;
  private notice?: ReturnType<typeof setTimeout>;

  override componentDidMount(): void {
    this.hearChanges('orders', this.look, this.begin());
  }

  override componentWillUnmount(): void {
    this.setUnmount();
    clearTimeout(this.notice);
    // The lists beneath show the order as it was seen here.
    changes.emit('orders', [this.props.orderId]);
  }

  private look: Look<'orders'> = (told, isBack) => {
    const isMeant = told.some((ids) => ids.length === 0 || ids.includes(this.props.orderId));
    return isBack || isMeant ? this.lookAgain() : undefined;
  };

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
      if (!this.unmount)
        this.notice = setTimeout(() => this.state.order && showUnasked(this.state.order), NOTICE_DELAY);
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
  private lookAgain = async (): Promise<void> => {
    if (this.state.order) await this.load().catch((error: unknown) => console.log('订单未更新', error));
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

  override render() {
    const { order, failure, isRefreshing } = this.state;
    if (order) {
      return (
        <OrderDetailPages
          known={{ ...this.state, order }}
          packageIndex={this.props.packageIndex}
          isRefreshing={isRefreshing}
          onRefresh={this.refresh}
          onTimeUp={this.lookAgain}
        />
      );
    }
    if (!failure) return <WaitingOrder />;
    return <Placeholder errorCode={failure.code} title={failure.msg} buttonOnPress={() => void this.begin()} />;
  }
}
