import { useEffect, useEffectEvent } from 'react';
import * as Theme from '@/components/theme/Theme';
import { chinaNow, chinaTime, type ChinaTime } from '@/framework/date/ChinaTime';
import type { DropdownProps, FilterItem, FilterPanel, SectionProps } from '../FilterPanel';
import { DayRange } from '../parts/DayRange';
import { select, selectedIn } from '../state/filterMap';
import { isEqual } from '../state/items';
import { FilterPanelSection } from './FilterPanelSection';
import { openDatePickerModal } from './openDatePickerModal';

export const UpdateTimeFilterType = {
  updateTimeStart: 'new_time_start',
  updateTimeEnd: 'new_time_end',
  days: '_days',
} as const;

export const UpdateTimeFilterPanelKey = 'updateTimeFilterPanel';

/** How many days back can be chosen. */
const MAX_DAYS_BACK = 29;

/** The period begins `since` days before today; the request contains `days`. */
const presets: Readonly<Record<number, { name: string; since: number; days: number }>> = {
  42: { name: '今天', since: 0, days: 1 },
  43: { name: '今天', since: 0, days: 1 },
  48: { name: '今天', since: 0, days: 1 },
  52: { name: '近2天', since: 1, days: 2 },
  55: { name: '近7天', since: 6, days: 30 },
};

/** Screens rely on the order of these values. */
const timeItem = (name: string, first: ChinaTime, last: ChinaTime, days: number): FilterItem => ({
  name,
  values: [
    { type: UpdateTimeFilterType.updateTimeStart, value: first.startOf('day').unix },
    { type: UpdateTimeFilterType.updateTimeEnd, value: last.endOf('day').unix },
    { type: UpdateTimeFilterType.days, value: days },
  ],
});

/** A picked date that equals one of the panel's items gets that item's name. */
const pickedItem = ({ items }: FilterPanel, date: ChinaTime, days: number): FilterItem => {
  const picked = timeItem(date.format('MM-dd'), date.addDays(1 - days), date, days);
  return (Array.isArray(items) ? items : []).find((item) => isEqual(item, picked)) ?? picked;
};

/** The period that a choice stands for. */
export const windowOf = (item?: FilterItem): { end?: number; days: number } => {
  const [, end, days] = item?.values ?? [];
  return { end: end && Number(end.value), days: Number(days?.value) || 1 };
};

const UpdateTimeSection = (props: SectionProps) => {
  const { panel, filters, onSelectChanged } = props;
  const { end, days } = windowOf(filters?.selectedItems[0]);
  const lastDay = end === undefined ? undefined : chinaTime(end);
  const pick = (): void =>
    openDatePickerModal((lastDay ?? chinaNow()).toDate(), {
      minDate: chinaNow().addDays(-MAX_DAYS_BACK).toDate(),
      maxDate: chinaNow().toDate(),
      onSelect: (date) => onSelectChanged(pickedItem(panel, chinaTime(date), days), true),
    });
  return (
    <>
      <FilterPanelSection {...props} style={styles.section} />
      <DayRange first={lastDay?.addDays(1 - days)} last={lastDay} onPressLast={pick} />
    </>
  );
};

/** Below the bar only the date wheel shows. */
export const UpdateTimeDropdown = ({ panel, filters, onSelectChanged }: DropdownProps) => {
  const open = useEffectEvent(() => {
    const { end } = windowOf(selectedIn(filters, panel)[0]);
    let isAnswered = false;
    const answer = (chosen: readonly FilterItem[] = []): void => {
      isAnswered = true;
      onSelectChanged(select(filters, panel, chosen));
    };
    openDatePickerModal((end === undefined ? chinaNow() : chinaTime(end)).toDate(), {
      minDate: chinaNow().addDays(-MAX_DAYS_BACK).toDate(),
      maxDate: chinaNow().toDate(),
      isShowMask: false,
      onSelect: (date) => answer([pickedItem(panel, chinaTime(date), 1)]),
      onDismiss: () => answer(panel.defaultValue),
      onGone: () => !isAnswered && onSelectChanged(filters),
    });
  });
  useEffect(() => open(), []);
  return null;
};

/** When the goods were listed. Only some sites have this filter. */
export const getUpdateTimeFilterPanel = (zdid: number): FilterPanel | undefined => {
  const preset = presets[zdid];
  if (!preset) return undefined;
  const today = chinaNow();
  const items = [timeItem(preset.name, today.addDays(-preset.since), today, preset.days)];
  return {
    key: UpdateTimeFilterPanelKey,
    panelName: '上新时间',
    numberOfLine: 3,
    isRequire: true,
    items,
    defaultValue: items,
    customPanelContent: (props) => <UpdateTimeSection {...props} />,
    customDropdown: (props) => <UpdateTimeDropdown {...props} />,
  };
};

const styles = Theme.createStyle({ section: { marginBottom: 0 } });
