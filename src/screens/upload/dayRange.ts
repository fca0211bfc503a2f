import { clampDate } from '@/components/overlay/DateWheels';
import { chinaNow, ChinaTime, chinaTime } from '@/framework/date/ChinaTime';

export type DayName = 'startDay' | 'endDay';

export interface DayRange {
  startDay?: ChinaTime;
  endDay?: ChinaTime;
}

export interface Bounds {
  min: ChinaTime;
  max: ChinaTime;
}

/** The years that the picker shows on either side if its opener sets no bounds. */
const YEARS = 100;

export const boundsOf = (minDate?: Date, maxDate?: Date): Bounds => ({
  min: minDate ? chinaTime(minDate) : ChinaTime.of(chinaNow().year - YEARS),
  max: maxDate ? chinaTime(maxDate) : ChinaTime.of(chinaNow().year + YEARS),
});

/** Keeps the first day before the last one. */
export const boundsFor = (name: DayName, { startDay, endDay }: DayRange, { min, max }: Bounds): Bounds =>
  name === 'startDay' ? { min, max: endDay ?? max } : { min: startDay ?? min, max };

/** Selects the day that its wheel shows first, even if the user doesn't turn it. */
export const withDay = (name: DayName, range: DayRange, bounds: Bounds): DayRange => {
  const { min, max } = boundsFor(name, range, bounds);
  return { ...range, [name]: clampDate(range[name] ?? chinaNow(), min, max) };
};
