import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { AutoSkeleton } from '@/components/skeleton/AutoSkeleton';
import * as Theme from '@/components/theme/Theme';
import type { ChartDetail } from './ChartProvider';

interface Props {
  detail: ChartDetail;
  isLoading: boolean;
  /** The chart, which scrolls away with the table's first rows. */
  children: ReactNode;
}

/** Index of the table's header row. */
const HEAD = 2;

const Row = ({ cells, isHead }: { cells: readonly string[]; isHead?: boolean }) => (
  <View accessible style={styles.row}>
    {cells.map((cell, index) => (
      <Text
        key={index}
        style={[
          styles.cell,
          isHead && styles.head,
          index > 0 && { textAlign: index === cells.length - 1 ? 'right' : 'center' },
        ]}
      >
        {cell}
      </Text>
    ))}
  </View>
);

/** A chart with its figures in a table below, whose header stays at the top while scrolling. */
export const ChartDetailTable = ({ detail, isLoading, children }: Props) => (
  <ScrollView stickyHeaderIndices={[HEAD]} showsVerticalScrollIndicator={false} style={styles.page}>
    <View style={styles.chart}>{children}</View>
    <View style={styles.gap} />
    <Row cells={detail.headers} isHead />
    {isLoading ? (
      <AutoSkeleton isShowSkeleton minWeight={50} maxWeight={100} row={7} style={styles.waiting} />
    ) : (
      detail.rows.map((cells) => <Row key={cells[0]} cells={cells} />)
    )}
  </ScrollView>
);

const styles = Theme.createStyle({
  page: { flex: 1, backgroundColor: Theme.color_background },
  chart: { paddingVertical: 8 },
  gap: { height: 8, backgroundColor: Theme.color_background_gray },
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: Theme.halfIfEnlarged(16),
    borderBottomWidth: 1,
    borderBottomColor: Theme.color_line,
    backgroundColor: Theme.color_background,
  },
  cell: {
    flex: 1,
    fontSize: Theme.smallerIfEnlarged(14),
    lineHeight: 20,
    color: Theme.color_base_,
    fontVariant: ['tabular-nums'],
  },
  head: { fontWeight: '700', color: Theme.color_theme_darker },
  waiting: { height: 308, padding: 16 },
});
