import { clampDate } from '../../components/overlay/DateWheels';
import { chinaNow, ChinaTime, chinaTime } from '../../framework/date/ChinaTime';

export type DayName = 'startDay' | 'endDay';

export interface DayRange {
  startDay?: ChinaTime;
  endDay?: ChinaTime;
}

export interface Bounds {
  min: ChinaTime;
  max: ChinaTime;
}

/** How far a wheel goes on either side where its opener sets no bound. */
const YEARS = 100;

export const boundsOf = (minDate?: Date, maxDate?: Date): Bounds => ({
  min: minDate ? chinaTime(minDate) : ChinaTime.of(chinaNow().year - YEARS),
  max: maxDate ? chinaTime(maxDate) : ChinaTime.of(chinaNow().year + YEARS),
});

/** Neither day can be turned past the other. */
export const boundsFor = (name: DayName, { startDay, endDay }: DayRange, { min, max }: Bounds): Bounds =>
  name === 'startDay' ? { min, max: endDay ?? max } : { min: startDay ?? min, max };

/** The day that its wheel shows counts from the moment when the wheel is there. */
export const withDay = (name: DayName, range: DayRange, bounds: Bounds): DayRange => {
  const { min, max } = boundsFor(name, range, bounds);
  return { ...range, [name]: clampDate(range[name] ?? chinaNow(), min, max) };
};
