import { useState } from 'react';
import { Keyboard, ScrollView, Text, View } from 'react-native';
import { FootButton } from '@/components/form/FootButton';
import { Toast } from '@/components/overlay/Toast';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import { currentPage } from '@/framework/navigation/Page';
import { toastFailure } from '@/utils/common/toastFailure';
import { toFen } from '@/utils/money/fen';
import { topUp } from '@/utils/payment/Due';
import { isValidPrice } from '@/utils/validators/Validators';
import { AmountField } from './AmountField';
import { showResult } from './payment/afterPayment';
import { confirmPayment } from './payment/confirmPayment';
import { createCharge } from './payment/createTrades';
import { PaymentMethodItem } from './payment/PaymentMethodItem';
import { payByAlipay } from './payment/payTrade';
import { walletStyles } from './walletStyles';

const charge = async (yuan: string): Promise<void> => {
  const page = currentPage();
  Keyboard.dismiss();
  Toast.loading('加载中', 10);
  let failureWords = '创建充值单失败';
  try {
    if (!(await confirmPayment(topUp, '', 'alipay', page))) return;
    Toast.loading('加载中', 10);
    const tradeId = await createCharge(toFen(yuan));
    failureWords = '支付失败';
    const showIt = (): void => showResult(page, { tradeId, due: topUp, hideTradeInfo: true, business: 'Tavocharge' });
    if (await payByAlipay(tradeId, topUp, page, showIt)) showIt();
  } catch (error) {
    Toast.hide();
    toastFailure(error, failureWords);
  }
};

/** Tops up the wallet by Alipay. */
export default function UserChargeScreen() {
  const [money, setMoney] = useState('');
  const changeAmount = (typed: string): void => {
    const text = typed.trim();
    if (text === '' || isValidPrice(text)) setMoney(text);
  };
  return (
    <Screen headerTitle="余额充值">
      <ScrollView style={walletStyles.page}>
        <View style={[walletStyles.card, styles.amount]}>
          <Text style={styles.title}>充值金额</Text>
          <AmountField label="充值金额" value={money} onChangeText={changeAmount} />
        </View>
        <Text style={walletStyles.caption}>充值到</Text>
        <View style={walletStyles.card}>
          <PaymentMethodItem method="balance" label="账户余额" isChosen onPress={() => undefined} />
        </View>
      </ScrollView>
      <FootButton text="支付宝充值" isPale disabled={money === ''} onPress={() => charge(money)} />
    </Screen>
  );
}

const styles = Theme.createStyle({
  amount: { paddingTop: 16, paddingBottom: 16 },
  title: { fontSize: 15, lineHeight: 22, color: Theme.color_base_ },
});
