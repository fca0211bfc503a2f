import { Text, View } from 'react-native';
import { BarPill } from '@/components/bottombar/BarPill';
import * as Theme from '@/components/theme/Theme';
import type { Fen } from '@/framework/api/records/money';
import { PriceFigure } from '@/parts/goods/PriceFigure';
import { useAnnouncement } from '@/platform/announce';
import { toYuan } from '@/utils/money/fen';

interface Props {
  /** Absent while it is unknown. */
  amount?: Fen;
  /** A new amount is being calculated. */
  isPending?: boolean;
  /** Pieces. */
  total?: number;
  confirmText?: string;
  /** Presses are ignored until its promise ends. */
  onSubmit: () => unknown;
}

/** The sum and the button to go on. */
export const ConfirmFooter = ({ amount, isPending = false, total = 0, confirmText = '确定', onSubmit }: Props) => {
  const label = `${total > 0 ? `共${total}件 ` : ''}合计:`;
  useAnnouncement(amount === undefined || isPending ? undefined : `${label}¥${toYuan(amount)}`);
  return (
    <View style={styles.bar}>
      <View role="status" aria-busy={isPending} style={styles.sum}>
        <Text style={styles.label}>{label}</Text>
        {amount === undefined ? (
          <Text style={styles.unknown}>--</Text>
        ) : (
          <PriceFigure price={toYuan(amount)} size={20} style={isPending && styles.pending} />
        )}
      </View>
      <BarPill isLone name={confirmText} onPress={onSubmit} style={styles.pill} />
    </View>
  );
};

const styles = Theme.createStyle({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    height: 48 + Theme.IPHONE_X_LANDSCOPE,
    paddingBottom: Theme.IPHONE_X_LANDSCOPE,
    paddingRight: 4,
    borderTopWidth: 0.5,
    borderTopColor: Theme.color_line,
    backgroundColor: Theme.color_background,
  },
  sum: {
    flexShrink: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    marginHorizontal: 8,
  },
  label: { marginRight: 4, fontSize: 13, lineHeight: 20, color: Theme.color_base_ },
  unknown: { fontSize: 20, lineHeight: 24, color: Theme.color_default_font },
  pending: { opacity: 0.5 },
  pill: { flexShrink: 0, minWidth: Theme.halfIfEnlarged(128) },
});
