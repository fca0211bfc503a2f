import { Text, View } from 'react-native';
import { BarPill } from '@/components/bottombar/BarPill';
import { Toast } from '@/components/overlay/Toast';
import * as Theme from '@/components/theme/Theme';
import { PriceFigure } from '@/parts/goods/PriceFigure';
import { formatPrice } from '@/utils/common/formatPrice';
import { toFen, toYuan } from '@/utils/money/fen';
import type { CartSelectionSummary } from '@/utils/order/getSelectedOrders';
import { initConfirmOrderData } from '@/utils/order/initConfirmOrderData';
import type { CartLines } from '../lines/CartLines';

interface Props extends Pick<CartSelectionSummary, 'amount' | 'discount' | 'checkedCount'> {
  cart: CartLines;
}

/** The total of the ticked lines, and the button that orders them. */
export const CheckoutTools = ({ amount, discount, checkedCount, cart }: Props) => {
  const checkout = async (): Promise<void> => {
    if (checkedCount === 0) return Toast.info('您还没有选择宝贝哦');
    // A count that was changed a moment ago belongs to the order.
    Toast.loading('加载中');
    if (await cart.pendingChanges.flush()) await initConfirmOrderData();
  };
  return (
    <>
      <View style={styles.sums}>
        <View style={styles.total}>
          <Text style={styles.totalLabel}>合计:</Text>
          <PriceFigure price={toYuan(toFen(amount) - toFen(discount))} size={20} style={styles.amount} />
        </View>
        {discount > 0 && <Text numberOfLines={1} style={styles.saved}>{`已优惠 ¥${formatPrice(discount)}`}</Text>}
      </View>
      <BarPill isLone name={`结算(${checkedCount})`} onPress={checkout} style={styles.settle} />
    </>
  );
};

const styles = Theme.createStyle({
  sums: { flex: 1, flexBasis: 110, alignItems: 'flex-end', paddingRight: 6 },
  total: { flexDirection: 'row', alignItems: 'baseline', maxWidth: '100%' },
  totalLabel: { fontSize: 13, lineHeight: 18, color: Theme.color_base_ },
  amount: { flexShrink: 1 },
  saved: { fontSize: 11, lineHeight: 14, color: Theme.color_theme },
  settle: { width: 120, flexShrink: 0, marginLeft: 'auto', paddingRight: 8 },
});
