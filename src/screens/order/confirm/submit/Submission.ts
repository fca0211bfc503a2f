import { Toast } from '../../../../components/overlay/Toast';
import { changes } from '../../../../framework/events/changes';
import { Navigator } from '../../../../framework/navigation/Navigator';
import { friendlyTipsForError } from '../../../../utils/common/friendlyTipsForError';
import { updateOrderCount } from '../../../../utils/order/orderNavs';
import { placeOrders, type Placement } from '../../../../utils/order/placing/placeOrders';
import { showPlacedDialog } from '../../../../utils/order/placing/resumePlacing';
import { MissingChoice } from '../../../../utils/order/request/choiceChecks';
import { checkIsReceivedBySelf, getOrderCreateParam } from '../../../../utils/order/request/orderRequests';
import { OutcomeUnknown } from '../../../../utils/pending/OutcomeUnknown';
import { updateUserCount } from '../../../../utils/user/updateUserCount';
import type { OrderPlan } from '../plan/OrderPlan';
import { moveTempAddress } from '../receive/receiver';
import { selectCourier } from '../selectCourier';
import { siteName } from '../siteName';
import { checkCart } from './checkCart';
import { confirmOutcomeCheck, showMissingOrders, confirmPaymentRetry } from './dialogs';
import { createTrade, payByTransfer } from './payOrders';

const notifyNewOrders = (): void => {
  changes.emit('orders', []);
  void updateOrderCount();
  void updateUserCount();
};

/** Places the orders of a confirmation once, and opens their payment. */
export class Submission {
  /** Set once the orders exist: from then on, only their payment is retried. */
  private placement?: Placement;

  constructor(
    private readonly order: OrderPlan,
    private readonly screen: {
      /** The buyer may have left it meanwhile. */
      isOpen: () => boolean;
      /** Whether orders that are picked up are paid outside the app. */
      paysByTransfer: () => boolean;
    },
  ) {}

  /** `agreedTotal`: the sum that the buyer has seen. Never fails: errors are shown. */
  async run(agreedTotal: number | undefined): Promise<void> {
    Toast.loading('加载中', 0);
    try {
      this.placement ??= await this.place(agreedTotal);
      Toast.hide();
      if (this.placement) await this.pay(this.placement);
    } catch (error) {
      Toast.hide();
      if (error instanceof OutcomeUnknown) return (await confirmOutcomeCheck()) ? this.run(agreedTotal) : undefined;
      await this.showError(error);
    }
    return undefined;
  }

  private async showError(error: unknown): Promise<void> {
    const { code = '' } = error as { code?: number };
    const message = friendlyTipsForError(error, `下单失败, 请重试 ${code}`);
    const zdid = error instanceof MissingChoice ? error.siteId : undefined;
    const isOneOfSeveral = zdid && Object.keys(this.order.state.sites).length > 1;
    Toast.info(isOneOfSeveral ? `${siteName(zdid)}：${message}` : message, 2);
    if (zdid && (error as MissingChoice).id === 'express') await selectCourier(this.order, zdid);
  }

  /** Undefined where the buyer has left before anything was sent. */
  private async place(agreedTotal: number | undefined): Promise<Placement | undefined> {
    const { order } = this;
    const { lines } = order.state;
    const [{ sum, total }] = await Promise.all([order.reloadPrices(), checkCart(lines)]);
    if (!this.screen.isOpen()) return undefined;
    const items = getOrderCreateParam(order.state);
    if (sum !== 'known') throw new Error('订单金额没有算出来，请重试');
    if (total !== agreedTotal) throw new Error('应付金额有变化，请核对后再支付');

    const placement = await placeOrders(items, lines);
    if (items[0]?.addressID === undefined) moveTempAddress();
    notifyNewOrders();
    if (placement.missing.length > 0) {
      Toast.hide();
      await showMissingOrders(placement);
    }
    return placement;
  }

  private async pay({ placed }: Placement): Promise<void> {
    if (!this.screen.isOpen()) return showPlacedDialog();
    const unpaid = placed.filter(({ isUnpaid }) => isUnpaid);
    if (unpaid.length === 0) return Navigator.replace('ROUTES_ORDER_MY_ORDER', { nav: 'all' });
    const isTransfer = checkIsReceivedBySelf(this.order.state.mode) && this.screen.paysByTransfer();
    try {
      if (isTransfer) return await payByTransfer(unpaid);
      Toast.loading('加载中', 0);
      const tradeId = await createTrade(unpaid).finally(() => Toast.hide());
      if (!this.screen.isOpen()) return showPlacedDialog();
      const ids = unpaid.map(({ orderId }) => orderId);
      return Navigator.replace('ROUTES_PAYMENT_CENTER_ENTRY', { tradeId, due: { kind: 'orders', ids } });
    } catch (error) {
      console.log('付款未打开', error);
    }
    if (await confirmPaymentRetry()) return this.pay({ placed, missing: [], reasons: [] });
    return Navigator.replace('ROUTES_ORDER_MY_ORDER', { nav: 'unpaid' });
  }
}
