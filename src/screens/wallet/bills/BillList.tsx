import { useMemo, type ReactElement } from 'react';
import { Text, View } from 'react-native';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { WaitingRows } from '@/components/skeleton/WaitingRows';
import * as Theme from '@/components/theme/Theme';
import type { ChinaTime } from '@/framework/date/ChinaTime';
import { dayRows, type DayRow } from '@/parts/list/days/dayRows';
import { LongList } from '@/parts/list/LongList';
import { pagedState, type RowSource } from '@/parts/list/pagedState';
import type { PagesView } from '@/parts/list/Pages';
import { monthOf } from './months';

interface Props<Bill> {
  pages: RowSource<Bill>;
  view: PagesView<Bill>;
  onRefresh: () => unknown;
  dayOf: (bill: Bill) => ChinaTime;
  renderBill: (bill: Bill) => ReactElement;
}

const Month = ({ name }: { name: string }) => (
  <View style={styles.month}>
    <Text role="heading" style={styles.name}>
      {name}
    </Text>
    <ZIcon type={GLYPHS.calendar} size={16} color={Theme.color_base} />
  </View>
);

const Waiting = () => (
  <View style={styles.waiting}>
    <WaitingRows height={72} picture={Theme.halfIfEnlarged(48)} lines={[88, 64]} style={styles.shapes} />
  </View>
);

/** Bills by month. */
export const BillList = <Bill extends { id: number | string }>(props: Props<Bill>) => {
  const { pages, view, onRefresh, dayOf, renderBill } = props;
  const rows = useMemo(
    () =>
      dayRows(
        view.rows,
        (bill) => monthOf(dayOf(bill)),
        ({ id }) => String(id),
      ),
    [view.rows, dayOf],
  );
  const months = useMemo(() => rows.flatMap(({ kind }, index) => (kind === 'day' ? index : [])), [rows]);
  return (
    <LongList
      {...pagedState(pages, view, {
        onRefresh,
        waiting: <Waiting />,
        whenEmpty: { type: 'noData', title: '暂无账单列表' },
      })}
      data={rows}
      stickyHeaderIndices={months}
      renderItem={({ item }: { item: DayRow<Bill> }) =>
        item.kind === 'day' ? <Month name={item.name} /> : renderBill(item.row)
      }
      marksBroken
      keyExtractor={({ key }) => key}
      getItemType={({ kind }) => kind}
    />
  );
};

const MONTH = 40;

const styles = Theme.createStyle({
  waiting: { paddingTop: MONTH },
  shapes: { marginLeft: -4 },
  month: {
    height: MONTH,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    backgroundColor: Theme.color_background_gray,
  },
  name: { fontSize: 14, lineHeight: 20, fontWeight: Theme.text_weight_medium, color: Theme.color_base_ },
});
