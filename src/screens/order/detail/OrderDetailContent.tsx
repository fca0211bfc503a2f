import { afterInteractions } from '../../../components/base/afterInteractions';
import type { Look } from '../../../components/base/hearChanges';
import { SafeStateComp } from '../../../components/base/SafeStateComp';
import { Placeholder } from '../../../components/page/Placeholder';
import { ApiClient } from '../../../framework/api/ApiClient';
import type { OrderRecord } from '../../../framework/api/records/order';
import type { DaifaTeam, SendTypeItem } from '../../../framework/api/records/team';
import type { RequestError } from '../../../framework/api/RequestError';
import { toRequestError } from '../../../framework/api/toRequestError';
import { changes } from '../../../framework/events/changes';
import { toastFailure } from '../../../utils/common/toastFailure';
import { guessClockLead, lastClockLead } from '../../../utils/date/serverClock';
import { getOrderDetail } from '../../../utils/order/getOrderDetail';
import { checkOrderIsPickBySelf } from '../../../utils/order/orderChecks';
import { getUserPickUpInfo } from '../../../utils/user/getUserPickUpInfo';
import { showUnasked } from './notices';
import { OrderDetailPages, type KnownOrder } from './OrderDetailPages';
import { WaitingOrder } from './WaitingOrder';

interface Props {
  orderId: string;
  /** As the caller has it. */
  order?: OrderRecord;
  /** Of the package to begin with; -1 for the order's own page. */
  packageIndex: number;
}

interface State {
  known?: KnownOrder;
  failure?: RequestError;
  isRefreshing: boolean;
}

const TEAM_CACHE = { maxCacheTimes: 3, expire: 300 };
/** The buyer has seen the order before anything is laid over it. */
const NOTICE_DELAY = 1000;

const fetchSendTypes = async (): Promise<readonly SendTypeItem[]> => {
  try {
    const { data } = await ApiClient.order_commonv2.getSendTypeList({}, { cache: true });
    return data.items;
  } catch (error) {
    toastFailure(error, '获取发货类型失败');
    return [];
  }
};

/** Of an order that the buyer fetches there. */
const fetchTeam = async (order: OrderRecord): Promise<DaifaTeam | undefined> => {
  if (!checkOrderIsPickBySelf(order)) return undefined;
  const id = order.serviceTeamID;
  return (await ApiClient.warehouse.getTeam({ id }, { cache: TEAM_CACHE, isThrowError: false }))?.data;
};

/** Loads one order, and again whenever something may have changed. */
export class OrderDetailContent extends SafeStateComp<Props, State> {
  override state: State = { isRefreshing: false };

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

  private look: Look<'orders'> = (told, back) => {
    const isMeant = told.some((ids) => ids.length === 0 || ids.includes(this.props.orderId));
    return back || isMeant ? this.lookAgain() : undefined;
  };

  /** Everything comes at once: what came later would move the rest. */
  private load = async (given?: OrderRecord): Promise<void> => {
    const run = (this.run += 1);
    const [order, clockLead, sendTypes, pickUpInfo] = await Promise.all([
      given ?? getOrderDetail(this.props.orderId),
      (given && lastClockLead()) ?? guessClockLead(),
      this.state.known?.sendTypes ?? fetchSendTypes(),
      getUserPickUpInfo(),
    ]);
    const team = await fetchTeam(order);
    if (run !== this.run) return;
    this.setStateSafely({ known: { order, clockLead, sendTypes, pickUpInfo, team }, failure: undefined });
  };

  private begin = async (): Promise<void> => {
    this.setStateSafely({ failure: undefined });
    try {
      const { order } = this.props;
      if (!order) await afterInteractions();
      await this.load(order);
      if (!this.unmount)
        this.notice = setTimeout(() => this.state.known && showUnasked(this.state.known.order), NOTICE_DELAY);
      if (order) await this.update();
    } catch (error) {
      this.setStateSafely({ failure: toRequestError(error) });
    }
  };

  /** What is shown stays until it is known what has become of it. */
  private update = (): Promise<void> => this.load().catch((error: unknown) => console.log('订单未更新', error));

  /** Something may have changed, here or on a second phone. */
  private lookAgain = async (): Promise<void> => {
    if (this.state.known) await this.update();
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
    const { known, failure, isRefreshing } = this.state;
    if (known) {
      return (
        <OrderDetailPages
          known={known}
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
