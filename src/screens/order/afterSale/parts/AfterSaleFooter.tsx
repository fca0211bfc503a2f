import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { BottomBar } from '@/components/bottombar/BottomBar';
import * as Theme from '@/components/theme/Theme';
import type { Fen } from '@/framework/api/records/money';
import { PriceFigure } from '@/parts/goods/PriceFigure';
import { toYuan } from '@/utils/money/fen';

interface Props {
  /** The name of the sum: "已退：". */
  name?: string;
  money?: Fen;
  children?: ReactNode;
}

/** The foot of a refund or return: a sum, and what can be done. */
export const AfterSaleFooter = ({ name, money, children }: Props) => (
  <BottomBar style={styles.bar}>
    {money !== undefined && (
      <View style={styles.sum}>
        <Text style={Theme.commonStyles.info_text}>{name}</Text>
        <PriceFigure price={toYuan(money)} size={18} />
      </View>
    )}
    {children}
  </BottomBar>
);

const styles = Theme.createStyle({
  bar: { justifyContent: 'flex-end' },
  // On a narrow screen the price wraps below its name before a button shrinks.
  sum: {
    flexShrink: 10000,
    minWidth: 64,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    marginRight: Theme.halfIfEnlarged(12),
  },
});
