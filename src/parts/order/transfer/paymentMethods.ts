import { ApiClient } from '@/framework/api/ApiClient';

/** An account that the money for a pick-up order can be sent to. */
export interface OfflinePaymentMethod {
  name: string;
  type: 'alipay' | 'wechatPay' | '';
  account: string;
  /** The address of a picture. */
  qrCode: string;
}

const typeOf = (name: string): OfflinePaymentMethod['type'] => {
  if (name.includes('支付宝')) return 'alipay';
  return name.includes('微信') ? 'wechatPay' : '';
};

export const fetchPaymentMethods = async (): Promise<OfflinePaymentMethod[]> => {
  const { data } = await ApiClient.orderv2.getCheckoutCounterConfig();
  return data.items.map(({ channelName: name, account, qrCode }) => ({ name, type: typeOf(name), account, qrCode }));
};

const DIGITS = 6;

/**
 * The code that the buyer writes into the transfer, so that the payment can be assigned. It is always the same for an
 * order.
 */
export const remarkCodeFor = (createTime?: number): string =>
  createTime ? String(createTime).slice(-DIGITS) : String(100_000 + Math.floor(Math.random() * 900_000));
