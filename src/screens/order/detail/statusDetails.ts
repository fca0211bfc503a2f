import type { ImageSourcePropType } from 'react-native';
import type { OrderRecord, PackageRecord } from '@/framework/api/records/order';
import bg_closed from '@/components/vosk-img/bg_myorder_failure.png';
import bg_waiting from '@/components/vosk-img/bg_myorder_obligation.png';
import bg_done from '@/components/vosk-img/bg_myorder_successfuldeal.png';
import bg_sending from '@/components/vosk-img/bg_myorder_waitsend.png';
import { checkOrderIsPickBySelf } from '@/utils/order/orderChecks';
import { ORDER_STATUS, PACKAGE_STATUS } from '@/utils/order/orderStatus';
import { getPackageStatusText } from '@/utils/order/packageTexts';

/** `timeLeft` is empty once the time is over. */
type TimeText = (timeLeft: string) => string;

export interface StatusDetails {
  picture: ImageSourcePropType;
  text: string;
  /** The end of the countdown, in server time. */
  end?: number;
  timeText?: TimeText;
  /** With a button for the team's notice about sending. */
  hasSendNotice?: boolean;
}

const { unpaid, success, activeCancel, timeoutCancel } = ORDER_STATUS;

/** Without an end there is nothing to count down to, and it can't be over either. */
const countdown = (end: number | undefined, timeText: TimeText) => (end ? { end, timeText } : {});

const ofPackage = (pkg: PackageRecord, text: string): StatusDetails => {
  const facts = { picture: bg_sending, text };
  switch (pkg.curStatus) {
    case PACKAGE_STATUS.unpaid:
      return {
        ...facts,
        ...countdown(pkg.tearUnPayTimeout, (timeLeft) =>
          timeLeft
            ? `${timeLeft}后未支付差价，系统将自动退还包裹金额至Tavo账号钱包。`
            : '超时未支付差价，系统即将自动退还包裹金额至Tavo账号钱包。',
        ),
      };
    case PACKAGE_STATUS.paid:
      return { ...facts, timeText: () => '下单后代发会在2个工作日内进行拿货', hasSendNotice: true };
    case PACKAGE_STATUS.shipped:
      return {
        ...facts,
        text: '代发已发货',
        ...countdown(pkg.autoReceiptTime, (timeLeft) =>
          timeLeft ? `订单将在${timeLeft}后自动确认收货` : '超时未收货，订单已自动确认收货',
        ),
      };
    case PACKAGE_STATUS.return:
      return {
        ...facts,
        ...countdown(pkg.autoReceiptTime, (timeLeft) =>
          timeLeft
            ? `如果退货退款失败，订单将在${timeLeft}后自动确认收货`
            : '订单已过自动确认收货时间，如果退货退款失败将自动确认收货',
        ),
      };
    default:
      return facts;
  }
};

/** The status of an order and one of its packages. */
export const statusDetails = (order: OrderRecord, pkg: PackageRecord): StatusDetails => {
  const isPickUp = checkOrderIsPickBySelf(order);
  const text = getPackageStatusText(pkg, isPickUp);
  if (isPickUp && text) return { picture: bg_waiting, text };
  switch (order.status) {
    case unpaid:
      return {
        picture: bg_waiting,
        text: '待付款',
        ...countdown(order.payExpireTime, (timeLeft) => `${timeLeft || '0秒'}之后，如未付款订单将自动关闭`),
      };
    case success:
      return { picture: bg_done, text: '交易成功' };
    case activeCancel:
    case timeoutCancel:
      return { picture: bg_closed, text: '交易关闭' };
    default:
      return ofPackage(pkg, text);
  }
};
