import { memo } from 'react';
import { Text } from 'react-native';
import { PressRow } from '@/components/form/PressRow';
import * as Theme from '@/components/theme/Theme';
import type { Yuan } from '@/framework/api/records/money';
import type { OrderRecord } from '@/framework/api/records/order';
import { PriceFigure } from '@/parts/goods/PriceFigure';
import { OrderButtons } from '../actions/OrderButtons';
import { cardButtons } from '../actions/buttonTable';
import { runOrderAction } from '../actions/runOrderAction';
import { openOrder } from './openOrder';
import { adjustmentsText, feesText, paidSumOf } from './orderAmounts';

interface SumProps {
  /** The name of the sum: "实付款". */
  name: string;
  money: Yuan;
  /** The fees that it includes. */
  fees: string;
}

export const CardSum = ({ name, money, fees }: SumProps) => (
  <>
    <Text style={styles.sum}>
      {`${name} `}
      <PriceFigure price={money} size={18} />
    </Text>
    {fees !== '' && <Text style={styles.fees}>{fees}</Text>}
  </>
);

/** The sum and the buttons of an order's card. */
export const OrderFoot = memo(function OrderFoot({ order }: { order: OrderRecord }) {
  return (
    <PressRow
      aria-label="查看订单"
      pressedOpacity={Theme.press.card}
      onPress={() => openOrder(order)}
      style={footStyle.foot}
    >
      <CardSum name={`${adjustmentsText(order)}实付款`} money={paidSumOf(order.pkgs)} fees={feesText(order)} />
      <OrderButtons buttons={cardButtons(order)} onPress={(action) => runOrderAction(action, order)} />
    </PressRow>
  );
});

export const footStyle = Theme.createStyle({
  foot: { paddingHorizontal: 16, paddingVertical: 12, backgroundColor: Theme.color_background },
});

const styles = Theme.createStyle({
  sum: { ...Theme.commonStyles.info_text, lineHeight: 24, textAlign: 'right' },
  fees: { ...Theme.commonStyles.font_brief, marginBottom: 4, textAlign: 'right' },
});
