import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Deferred } from '@/components/base/Deferred';
import { Skeleton } from '@/components/skeleton/Skeleton';
import { SkeletonLine } from '@/components/skeleton/SkeletonLine';
import * as Theme from '@/components/theme/Theme';

interface Props {
  itemNo?: string;
  /** "YYYY-MM-DD", when the goods were listed. */
  date?: string;
  isNonRefundable: boolean;
  /** Stands at the end; then number and date share the other side. */
  search?: ReactNode;
}

export const NumberLine = ({ itemNo, date, isNonRefundable, search }: Props) => (
  <View style={styles.line}>
    {isNonRefundable && <Text style={styles.warning}>不退不换</Text>}
    {!itemNo && !date && (
      <Deferred>
        <Skeleton style={styles.skeleton}>
          <SkeletonLine weights={[50, 30]} />
        </Skeleton>
      </Deferred>
    )}
    {Boolean(itemNo) && (
      <Text numberOfLines={1} style={[styles.text, styles.number]}>
        货号: {itemNo}
      </Text>
    )}
    {Boolean(search && itemNo && date) && <View style={styles.divider} />}
    {!search && <View style={styles.gap} />}
    {Boolean(date) && <Text style={[styles.text, styles.date]}>{date} 上新</Text>}
    {search && <View style={styles.gap} />}
    {search}
  </View>
);

const styles = Theme.createStyle({
  line: { flexDirection: 'row', flexWrap: Theme.rowWrap, alignItems: 'center', minHeight: 24, marginTop: 6 },
  warning: {
    marginRight: 10,
    fontSize: 12,
    lineHeight: 18,
    fontWeight: Theme.text_weight_medium,
    color: Theme.color_theme_orange,
  },
  text: { ...Theme.commonStyles.font_brief },
  number: { flexShrink: 1 },
  date: { flexShrink: 0 },
  divider: { width: 1, height: 10, marginHorizontal: 8, backgroundColor: Theme.color_gray },
  gap: { flexGrow: 1, minWidth: 8 },
  skeleton: { flex: 1, height: 16, justifyContent: 'center' },
});
