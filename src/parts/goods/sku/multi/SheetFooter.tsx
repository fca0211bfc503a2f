import { Text, View } from 'react-native';
import { TwinButtons, type TwinAction } from '@/components/form/TwinButtons';
import * as Theme from '@/components/theme/Theme';
import { useAnnouncement } from '@/platform/announce';
import { PriceFigure } from '@/parts/goods/PriceFigure';

interface Props {
  count: number;
  /** Absent while prices are hidden. */
  yuan?: number;
  notice?: string;
  actions: readonly [TwinAction, TwinAction];
}

/** The chosen count, its price, and the two buttons. */
export const SheetFooter = ({ count, yuan, notice, actions: [left, right] }: Props) => {
  useAnnouncement(count > 0 ? `共${count}件${yuan === undefined ? '' : ` ¥${yuan}`}` : undefined);
  return (
    <View style={styles.footer}>
      <View role="status" style={styles.total}>
        <Text style={styles.pieces}>
          共<Text style={styles.count}>{count}</Text>件
        </Text>
        {yuan !== undefined && <PriceFigure price={yuan} size={20} style={styles.yuan} />}
      </View>
      {Boolean(notice) && <Text style={styles.notice}>{notice}</Text>}
      <TwinButtons {...{ left, right }} leftColor="wine" size="sheet" style={styles.actions} />
    </View>
  );
};

const styles = Theme.createStyle({
  footer: { paddingBottom: Math.max(Theme.IPHONE_X_LANDSCOPE, 8) },
  total: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'flex-end',
    paddingTop: 12,
    paddingBottom: 8,
    paddingHorizontal: 16,
  },
  pieces: { ...Theme.commonStyles.info_text },
  count: { fontSize: 16, fontWeight: '600', fontVariant: ['tabular-nums'], color: Theme.color_theme_darker },
  yuan: { marginLeft: 10 },
  notice: {
    ...Theme.commonStyles.font_tip_sm,
    marginBottom: 8,
    paddingVertical: 8,
    paddingHorizontal: 16,
    color: Theme.color_tips,
    backgroundColor: Theme.color_tip_bg,
  },
  actions: { paddingHorizontal: 12 },
});
