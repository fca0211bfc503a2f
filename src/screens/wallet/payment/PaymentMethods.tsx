import { Text, View } from 'react-native';
import type { PaymentMethod, TradeStart } from '@/framework/api/records/trade';
import { formatPrice } from '@/utils/common/formatPrice';
import { toYuan } from '@/utils/money/fen';
import { walletStyles } from '../walletStyles';
import { PaymentMethodItem } from './PaymentMethodItem';
import { isWithdrawal } from '@/utils/payment/trades';

interface Props {
  start: TradeStart;
  method?: PaymentMethod;
  onChoose: (method: PaymentMethod) => void;
}

/** The ways to pay that the platform offers for a trade. */
export const PaymentMethods = ({ start: { account, channelList, trade }, method, onChoose }: Props) => {
  const isShort = account.money < trade.money;
  const balance = `(${isShort ? '余额不足, ' : ''}余额:￥${formatPrice(toYuan(account.money))})`;
  // The platform may offer others, which this app can't pay by.
  const rows = channelList.flatMap(({ value, label }) =>
    value === 'balance' || value === 'alipay' ? { value, label } : [],
  );
  return (
    <>
      <Text style={walletStyles.caption}>{isWithdrawal(trade) ? '提现方式' : '支付方式'}</Text>
      <View role="radiogroup" style={walletStyles.card}>
        {rows.map(({ value, label }, index) => {
          const isBalance = value === 'balance';
          return (
            <PaymentMethodItem
              key={value}
              method={value}
              hasLine={index > 0}
              label={label}
              note={isBalance ? balance : undefined}
              disabled={isBalance && isShort}
              isChosen={method === value}
              onPress={() => onChoose(value)}
            />
          );
        })}
      </View>
    </>
  );
};
