import { memo } from 'react';
import { Text } from 'react-native';
import { PressRow } from '../../../components/form/PressRow';
import * as Theme from '../../../components/theme/Theme';
import type { OrderRecord } from '../../../framework/api/records/order';
import { PriceFigure } from '../../../parts/goods/PriceFigure';
import { toYuan } from '../../../utils/money/fen';
import { OrderButtons } from '../actions/OrderButtons';
import { cardButtons } from '../actions/buttonTable';
import { takeOrderAct } from '../actions/takeOrderAct';
import { openOrder } from './openOrder';
import { changesText, feesText, sumOf } from './orderAmounts';

/** What an order has cost, and what can be done with it. */
export const OrderFoot = memo(function OrderFoot({ order }: { order: OrderRecord }) {
  const fees = feesText(order);
  return (
    <PressRow
      aria-label="查看订单"
      pressedOpacity={Theme.press.card}
      onPress={() => openOrder(order)}
      style={styles.foot}
    >
      <Text style={styles.sum}>
        {`${changesText(order)}实付款 `}
        <PriceFigure price={toYuan(sumOf(order.pkgs, 'actualTotal'))} size={18} />
      </Text>
      {fees !== '' && <Text style={styles.fees}>{fees}</Text>}
      <OrderButtons buttons={cardButtons(order)} onPress={(act) => takeOrderAct(act, order)} />
    </PressRow>
  );
});

const styles = Theme.createStyle({
  foot: { paddingHorizontal: 16, paddingVertical: 12, backgroundColor: Theme.color_background },
  sum: { ...Theme.commonStyles.info_text, lineHeight: 24, textAlign: 'right' },
  fees: { ...Theme.commonStyles.font_brief, marginBottom: 4, textAlign: 'right' },
});
