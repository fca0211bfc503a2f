import * as Theme from '@/components/theme/Theme';
import { chinaNow, chinaTime, type ChinaTime } from '@/framework/date/ChinaTime';
import type { FilterItem, FilterPanel, SectionProps } from '../FilterPanel';
import { FilterPanelSection } from '../panels/FilterPanelSection';
import { openDatePickerModal } from '../panels/openDatePickerModal';
import { UpdateTimeFilterType } from '../panels/updateTimePanel';
import { DayRange } from '../parts/DayRange';
import { GoodsKeys } from './goodsFilters';

const { updateTimeStart, updateTimeEnd } = UpdateTimeFilterType;

/** Whole days, the earlier one first. */
const between = (name: string, first: ChinaTime | undefined, last: ChinaTime | undefined): FilterItem => {
  const isTurned = first && last?.isDayBefore(first);
  const [from, to] = isTurned ? [last, first] : [first, last];
  return {
    name,
    values: [
      { type: updateTimeStart, value: from?.startOf('day').unix },
      { type: updateTimeEnd, value: to?.endOf('day').unix },
    ],
  };
};

const presets: readonly [name: string, first: number, last: number][] = [
  ['今天', 0, 0],
  ['昨天', 1, 1],
  ['近2天', 2, 0],
  ['近7天', 7, 0],
  ['近30天', 30, 0],
];

const ListingTimeSection = (props: SectionProps) => {
  const { filters, onSelectChanged } = props;
  const [first, last] = (filters?.selectedItems[0]?.values ?? []).map(({ value }) =>
    value === undefined ? undefined : chinaTime(Number(value)),
  );
  const selectRange = (range: FilterItem): void =>
    onSelectChanged(
      range,
      range.values.some(({ value }) => value !== undefined),
    );
  const pick = (day: ChinaTime | undefined, rangeWith: (picked?: ChinaTime) => FilterItem) => (): void =>
    openDatePickerModal(day?.toDate(), {
      onSelect: (date) => selectRange(rangeWith(chinaTime(date))),
      onDismiss: () => selectRange(rangeWith()),
    });
  return (
    <>
      <FilterPanelSection {...props} style={styles.presets} />
      <DayRange
        first={first}
        last={last}
        onPressFirst={pick(first, (picked) => between('', picked, last))}
        onPressLast={pick(last, (picked) => between('', first, picked))}
      />
    </>
  );
};

/** When goods were listed: one of the usual periods, or any days. */
export const getListingTimePanel = (today = chinaNow()): FilterPanel => ({
  key: GoodsKeys.time,
  panelName: '上新时间',
  numberOfLine: 3,
  items: presets.map(([name, first, last]) => between(name, today.addDays(-first), today.addDays(-last))),
  customPanelContent: (props) => <ListingTimeSection {...props} />,
});

const styles = Theme.createStyle({ presets: { marginBottom: 0 } });
