import { Text, View } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import type { OrderRecord, PackageRecord } from '@/framework/api/records/order';
import { PriceFigure } from '@/parts/goods/PriceFigure';
import { OrderButtons } from '../actions/OrderButtons';
import { pageButtons } from '../actions/buttonTable';
import { runOrderAction } from '../actions/runOrderAction';
import { paidSumOf } from '../mine/orderAmounts';

interface Props {
  order: OrderRecord;
  /** Missing on the page of the whole order. */
  pkg?: PackageRecord;
  pickUpInfo?: { isOnlySelfPickUpOrder?: boolean };
}

/** The foot of an order's page: what was paid, and the buttons. */
export const OrderDetailActionBar = ({ order, pkg, pickUpInfo }: Props) => {
  const pkgs = pkg ? [pkg] : order.pkgs;
  const groups = pkgs.flatMap(({ sameType }) => sameType).flatMap(({ detail }) => detail);
  const buttons = pageButtons(order, pkg, pickUpInfo);
  return (
    <View style={styles.bar}>
      <View style={styles.totals}>
        <Text style={Theme.commonStyles.info_text}>
          共<Text style={styles.count}>{` ${groups.reduce((sum, { count }) => sum + (count || 0), 0)} `}</Text>件
        </Text>
        <Text style={styles.paid}>实付款 </Text>
        <PriceFigure price={paidSumOf(pkgs)} size={20} />
      </View>
      {buttons.length > 0 && (
        <OrderButtons buttons={buttons} onPress={(action) => runOrderAction(action, order, pkg)} />
      )}
    </View>
  );
};

const styles = Theme.createStyle({
  bar: {
    ...Theme.borderStyle.border_shallow_top,
    paddingTop: 6,
    paddingHorizontal: 16,
    paddingBottom: 12 + Theme.IPHONE_X_LANDSCOPE,
    backgroundColor: Theme.color_background,
  },
  totals: {
    minHeight: 32,
    marginBottom: 6,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'flex-end',
  },
  count: { fontWeight: '600', color: Theme.color_base_ },
  paid: { ...Theme.commonStyles.info_text, marginLeft: 12 },
});
