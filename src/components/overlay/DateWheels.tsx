import { useState } from 'react';
import { View } from 'react-native';
import { ChinaTime } from '@/framework/date/ChinaTime';
import * as Theme from '../theme/Theme';
import { Wheel } from './Wheel';

const range = (from: number, to: number): number[] => Array.from({ length: to - from + 1 }, (_, index) => from + index);

/** The values of each wheel, which depend on the date selected by the others. */
const wheelValues = (
  date: ChinaTime,
  min: ChinaTime,
  max: ChinaTime,
): [years: number[], months: number[], days: number[]] => {
  const isFirstYear = date.isSame(min, 'year');
  const isLastYear = date.isSame(max, 'year');
  const months = range(isFirstYear ? min.month : 0, isLastYear ? max.month : 11);
  const firstDay = date.isSame(min, 'month') ? min.day : 1;
  const lastDay = date.isSame(max, 'month') ? max.day : date.daysInMonth;
  return [range(min.year, max.year), months, range(firstDay, lastDay)];
};

export const clampDate = (date: ChinaTime, min: ChinaTime, max: ChinaTime): ChinaTime => {
  if (date.isDayBefore(min)) return min;
  return max.isDayBefore(date) ? max : date;
};

interface Props {
  start: ChinaTime;
  min: ChinaTime;
  max: ChinaTime;
  height: number;
  /** Without a wheel for the day. */
  isMonthOnly?: boolean;
  onChange: (date: ChinaTime) => void;
}

/** Wheels for year, month and day. If the month is shorter than the selected day, its last day is selected. */
export const DateWheels = ({ start, min, max, height, isMonthOnly, onChange }: Props) => {
  const [date, setDate] = useState(start);
  /** Remembered while the month wheel passes shorter months: after February the 31st is selected again. */
  const [chosenDay, setChosenDay] = useState(start.day);
  const turnTo = (year: number, month: number, day = chosenDay): void => {
    const { daysInMonth } = ChinaTime.of(year, month);
    const next = clampDate(ChinaTime.of(year, month, Math.min(day, daysInMonth)), min, max);
    setChosenDay(day);
    setDate(next);
    onChange(next);
  };
  const [years, months, days] = wheelValues(date, min, max);
  const wheels = [
    { name: '年', values: years, now: date.year, turn: (year: number) => turnTo(year, date.month) },
    { name: '月', values: months, now: date.month, turn: (month: number) => turnTo(date.year, month) },
    { name: '日', values: days, now: date.day, turn: (day: number) => turnTo(date.year, date.month, day) },
  ];
  return (
    <View style={styles.wheels}>
      {wheels.slice(0, isMonthOnly ? 2 : 3).map(({ name, values, now, turn }) => (
        <View key={`${name} ${values[0]} ${values.length}`} style={styles.wheel}>
          <Wheel
            labels={values.map((value) => `${name === '月' ? value + 1 : value}${name}`)}
            startIndex={Math.max(values.indexOf(now), 0)}
            height={height}
            isVibrating={false}
            onChange={(index) => turn(values[index] ?? now)}
          />
        </View>
      ))}
    </View>
  );
};

const styles = Theme.createStyle({
  wheels: { flexDirection: 'row' },
  wheel: { flex: 1 },
});
