import type { PaymentMethod, TradeStart } from '@/framework/api/records/trade';

/** The wallet if its balance is sufficient, otherwise Alipay. */
export const defaultMethod = ({ account, channelList, trade }: TradeStart): PaymentMethod | undefined => {
  const preferred = account.money >= trade.money ? 'balance' : 'alipay';
  return channelList.find(({ value }) => value === preferred)?.value;
};
