import dayjs, { type Dayjs } from 'dayjs';
import { useState } from 'react';
import { Text, View } from 'react-native';
import { PressArea } from '../../components/form/PressArea';
import { answerOnce } from '../../components/overlay/answerOnce';
import { Modal } from '../../components/overlay/Modal';
import { defaultKey } from '../../components/overlay/ModalWrapper';
import { Wheel } from '../../components/overlay/Wheel';
import * as Theme from '../../components/theme/Theme';

interface DatePickerOptions {
  minDate?: Date;
  maxDate?: Date;
  /** False: the screen beneath stays as it is. */
  isShowMask?: boolean;
  onSelect?: (date: Date) => void;
  /** "清除" was pressed. */
  onDismiss?: (date: Date) => void;
  /** The sheet has gone, whatever closed it. */
  onGone?: () => void;
}

const HEIGHT = 220;
const OLDEST = 100;

const range = (from: number, to: number): number[] => Array.from({ length: to - from + 1 }, (_, place) => from + place);

/** What each wheel offers where the others stand. */
const offered = (date: Dayjs, min: Dayjs, max: Dayjs): [years: number[], months: number[], days: number[]] => {
  const isFirstYear = date.isSame(min, 'year');
  const isLastYear = date.isSame(max, 'year');
  const months = range(isFirstYear ? min.month() : 0, isLastYear ? max.month() : 11);
  const firstDay = date.isSame(min, 'month') ? min.date() : 1;
  const lastDay = date.isSame(max, 'month') ? max.date() : date.daysInMonth();
  return [range(min.year(), max.year()), months, range(firstDay, lastDay)];
};

const within = (date: Dayjs, min: Dayjs, max: Dayjs): Dayjs => {
  if (date.isBefore(min, 'day')) return min;
  return date.isAfter(max, 'day') ? max : date;
};

interface WheelsProps {
  start: Dayjs;
  min: Dayjs;
  max: Dayjs;
  onChange: (date: Dayjs) => void;
}

/** Year, month and day side by side. A day that its month hasn't got becomes the last one. */
const DateWheels = ({ start, min, max, onChange }: WheelsProps) => {
  const [date, setDate] = useState(start);
  const turnTo = (year: number, month: number, day: number): void => {
    const first = dayjs(new Date(year, month, 1));
    const next = within(first.date(Math.min(day, first.daysInMonth())), min, max);
    setDate(next);
    onChange(next);
  };
  const [years, months, days] = offered(date, min, max);
  const wheels = [
    { name: '年', values: years, now: date.year(), turn: (year: number) => turnTo(year, date.month(), date.date()) },
    { name: '月', values: months, now: date.month(), turn: (month: number) => turnTo(date.year(), month, date.date()) },
    { name: '日', values: days, now: date.date(), turn: (day: number) => turnTo(date.year(), date.month(), day) },
  ];
  return (
    <View style={styles.wheels}>
      {wheels.map(({ name, values, now, turn }) => (
        <View key={`${name} ${values[0]} ${values.length}`} style={styles.wheel}>
          <Wheel
            labels={values.map((value) => `${name === '月' ? value + 1 : value}${name}`)}
            startIndex={Math.max(values.indexOf(now), 0)}
            height={HEIGHT}
            isVibrating={false}
            onChange={(place) => turn(values[place] ?? now)}
          />
        </View>
      ))}
    </View>
  );
};

/** A sheet with a wheel each for year, month and day. */
export const openDatePickerModal = (date?: Date, options: DatePickerOptions = {}): void => {
  const { isShowMask = true, onSelect, onDismiss } = options;
  const min = dayjs(options.minDate ?? dayjs().subtract(OLDEST, 'year'));
  const max = dayjs(options.maxDate ?? dayjs().add(OLDEST, 'year'));
  const start = within(dayjs(date), min, max);
  const answer = answerOnce(defaultKey);
  let chosen = start;
  Modal.open(
    {
      modalKey: defaultKey,
      animationType: 'slide',
      backgroundColor: isShowMask ? undefined : 'transparent',
      maskClosable: true,
      useRNModal: false,
      contentWrapperStyle: { paddingBottom: 0 },
      label: '选择时间',
      onGone: options.onGone,
    },
    <View style={styles.sheet}>
      <View style={styles.head}>
        <PressArea onPress={() => answer(() => onDismiss?.(start.toDate()))} style={styles.button}>
          <Text style={styles.clear}>清除</Text>
        </PressArea>
        <Text style={styles.title}>选择时间</Text>
        <PressArea onPress={() => answer(() => onSelect?.(chosen.toDate()))} style={styles.button}>
          <Text style={styles.done}>完成</Text>
        </PressArea>
      </View>
      <DateWheels start={start} min={min} max={max} onChange={(next) => (chosen = next)} />
    </View>,
  );
};

const styles = Theme.createStyle({
  sheet: {
    width: Theme.SCREEN_WIDTH,
    paddingBottom: Theme.IPHONE_X_LANDSCOPE,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: Theme.color_background,
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 52 },
  button: { height: 52, justifyContent: 'center', paddingHorizontal: 16 },
  title: Theme.commonStyles.top_view_title_bold,
  clear: { fontSize: 16, color: Theme.color_base_ },
  done: { fontSize: 16, color: Theme.color_system_btn },
  wheels: { flexDirection: 'row' },
  wheel: { flex: 1 },
});
