import { memo } from 'react';
import { Text, View } from 'react-native';
import { useRowsInSteps } from '@/components/base/useRowsInSteps';
import * as Theme from '@/components/theme/Theme';
import { BillsTotal } from './BillsTotal';
import { columns, type ReportedBillRow, type Sheet } from './reportedBills';

const BillRow = memo(function BillRow({ row }: { row: ReportedBillRow }) {
  return (
    <View accessible style={styles.row}>
      {columns.map(({ key, share, render }, index) => (
        <View key={key} style={[styles.cell, { flex: share }, index > 0 && styles.divided]}>
          <Text style={styles.value}>{render ? render(row[key]) : row[key]}</Text>
        </View>
      ))}
    </View>
  );
});

interface Props {
  rows: readonly ReportedBillRow[];
  /** Adds a row with its total. */
  sheet?: Sheet;
}

/** The goods to prepare, one row for each colour and size. */
export const ReportedBillsTable = ({ rows, sheet }: Props) => (
  <View style={styles.table}>
    <View style={styles.head}>
      {columns.map(({ key, title, share }, index) => (
        <View key={key} style={[styles.cell, { flex: share }, index > 0 && styles.divided]}>
          <Text style={styles.title}>{title}</Text>
        </View>
      ))}
    </View>
    {rows.map((row) => (
      <BillRow key={row.key} row={row} />
    ))}
    {sheet && (
      <View style={[styles.row, styles.foot]}>
        <BillsTotal sheet={sheet} />
      </View>
    )}
  </View>
);

/** Stands at once, however long it is. */
export const LongBillsTable = ({ rows }: Pick<Props, 'rows'>) => (
  <ReportedBillsTable rows={rows.slice(0, useRowsInSteps(rows.length, 25))} />
);

const line = { borderColor: Theme.color_gray } as const;

const styles = Theme.createStyle({
  // Definite, so that all rows have the same columns in a scroll view, too. In less the figures would be cut off.
  table: {
    ...line,
    width: Math.max(288, Theme.SCREEN_WIDTH - 32),
    borderWidth: Theme.border_width_sm,
    borderRadius: 8,
    overflow: 'hidden',
  },
  head: { flexDirection: 'row', backgroundColor: Theme.color_background_gray },
  row: { ...line, flexDirection: 'row', borderTopWidth: Theme.border_width_sm },
  cell: { minHeight: 40, paddingVertical: 4, paddingHorizontal: 2, alignItems: 'center', justifyContent: 'center' },
  divided: { ...line, borderLeftWidth: Theme.border_width_sm },
  title: {
    fontSize: 12,
    lineHeight: 18,
    fontWeight: Theme.text_weight_medium,
    textAlign: 'center',
    color: Theme.color_theme_darker,
  },
  value: { fontSize: 11, lineHeight: 16, textAlign: 'center', color: Theme.color_base_ },
  foot: { height: 40, paddingRight: 12, alignItems: 'center', justifyContent: 'flex-end' },
});
