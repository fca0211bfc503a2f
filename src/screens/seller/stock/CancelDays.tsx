import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import { chinaNow, chinaTime } from '@/framework/date/ChinaTime';
import { Navigator } from '@/framework/navigation/Navigator';
import { getDateStr } from '@/utils/date/format';
import type { StockFilter } from './StockPages';

type CancelPeriod = Pick<StockFilter, 'startDate' | 'endDate'>;

interface Props extends CancelPeriod {
  onChange: (days: CancelPeriod) => void;
}

/** From the first second of one day to the last of the other. One date alone stands for its month. */
export const toBounds = (dates: readonly Date[]): CancelPeriod => {
  const [start, end = start] = dates;
  const unit = dates.length === 1 ? 'month' : 'day';
  return {
    startDate: start && chinaTime(start).startOf(unit).unix + 1,
    endDate: end && chinaTime(end).endOf(unit).unix,
  };
};

const dateOf = (seconds?: number): Date => (seconds ? chinaTime(seconds) : chinaNow()).toDate();

/** The period in which customers have cancelled. */
export const CancelDays = ({ startDate, endDate, onChange }: Props) => {
  const openDatePicker = (dayFocus: 'startDay' | 'endDay'): void =>
    Navigator.to('ROUTES_USER_DATEPICKER', {
      mode: 'day',
      // Whoever begins with the last day isn't kept to today by a first one that they haven't chosen.
      defaultStartDay: startDate || dayFocus === 'startDay' ? dateOf(startDate) : undefined,
      defaultEndDay: dateOf(endDate),
      maxDate: chinaNow().toDate(),
      dayFocus,
      onFinish: (dates) => onChange(toBounds(dates)),
    });
  const renderDay = (dayFocus: 'startDay' | 'endDay', name: string, date?: number) => (
    <PressArea
      aria-label={date ? `${name} ${getDateStr(date)}` : name}
      hitSlop={{ top: 6, bottom: 6 }}
      onPress={() => openDatePicker(dayFocus)}
      style={styles.day}
    >
      {!Theme.isEnlarged && <ZIcon type={GLYPHS.calendar} size={14} color={Theme.color_secondary} />}
      <Text style={[styles.date, !date && styles.none]}>{date ? getDateStr(date) : name}</Text>
    </PressArea>
  );
  return (
    <View style={styles.row}>
      {renderDay('startDay', '开始时间', startDate)}
      <Text style={styles.to}>至</Text>
      {renderDay('endDay', '结束时间', endDate)}
    </View>
  );
};

const styles = Theme.createStyle({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: 8,
    paddingHorizontal: 12,
    backgroundColor: Theme.color_background,
  },
  day: {
    flex: 1,
    height: 34,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 17,
    backgroundColor: Theme.color_background_gray,
  },
  date: {
    marginLeft: Theme.halfIfEnlarged(6),
    fontSize: Theme.isEnlarged ? 12 : 14,
    lineHeight: 20,
    fontVariant: ['tabular-nums'],
    color: Theme.color_base_,
  },
  none: { color: Theme.color_default_font },
  to: { ...Theme.commonStyles.font_tip_sm, marginHorizontal: 8 },
});
