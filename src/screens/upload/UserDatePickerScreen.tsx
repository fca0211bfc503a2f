import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { PressArea } from '@/components/form/PressArea';
import { HeaderButton } from '@/components/header/HeaderButton';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { DateWheels, clampDate } from '@/components/overlay/DateWheels';
import { Toast } from '@/components/overlay/Toast';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import { chinaNow, chinaTime, type ChinaTime } from '@/framework/date/ChinaTime';
import { Navigator } from '@/framework/navigation/Navigator';
import { boundsFor, boundsOf, withDay, type Bounds, type DayName, type DayRange } from './dayRange';

interface State extends DayRange {
  isMonth: boolean;
  month: ChinaTime;
  dayFocus: DayName;
}

const WHEEL_HEIGHT = 208;

const dayOf = (date?: Date): ChinaTime | undefined => (date ? chinaTime(date) : undefined);

/** Lets the user choose a month, or a first and a last day. */
export default class UserDatePickerScreen extends SafeStateScreen<ScreenProps<'ROUTES_USER_DATEPICKER'>, State> {
  private bounds: Bounds = boundsOf(this.navigationParams.minDate, this.navigationParams.maxDate);

  override state: State = {
    isMonth: this.navigationParams.mode === 'month',
    month: clampDate(dayOf(this.navigationParams.defaultMonth) ?? chinaNow(), this.bounds.min, this.bounds.max),
    startDay:
      dayOf(this.navigationParams.defaultStartDay) ??
      (this.navigationParams.dayFocus === 'endDay' ? undefined : chinaNow()),
    endDay: dayOf(this.navigationParams.defaultEndDay),
    dayFocus: this.navigationParams.dayFocus ?? 'startDay',
  };

  private focusDay = (dayFocus: DayName): void =>
    this.setStateSafely({ ...withDay(dayFocus, this.state, this.bounds), dayFocus });

  private changeDate = (date: ChinaTime): void => {
    const { isMonth, dayFocus } = this.state;
    if (isMonth) this.setStateSafely({ month: date });
    else if (dayFocus === 'startDay') this.setStateSafely({ startDay: date });
    else this.setStateSafely({ endDay: date });
  };

  private finishWith = (dates: readonly ChinaTime[]): void => {
    this.navigationParams.onFinish?.(dates.map((date) => date.toDate()));
    Navigator.back();
  };

  private finish = (): void => {
    const { isMonth, month, startDay, endDay } = this.state;
    if (isMonth) this.finishWith([month]);
    else if (!startDay) Toast.info('请选择开始日期');
    else if (!endDay) Toast.info('请选择结束日期');
    else this.finishWith([startDay, endDay]);
  };

  private renderDay(name: DayName, placeholder: string): ReactNode {
    const isFocused = this.state.dayFocus === name;
    const day = this.state[name]?.format('yyyy-M-d');
    return (
      <PressArea
        role="tab"
        aria-selected={isFocused}
        onPress={() => this.focusDay(name)}
        style={[styles.box, styles.day, isFocused && styles.focused]}
      >
        <Text style={[styles.date, isFocused && styles.focusedDate, !day && styles.missing]}>{day ?? placeholder}</Text>
      </PressArea>
    );
  }

  override render() {
    const { isMonth, month, dayFocus } = this.state;
    const { min, max } = isMonth ? this.bounds : boundsFor(dayFocus, this.state, this.bounds);
    const shown = isMonth ? month : (this.state[dayFocus] ?? chinaNow());
    return (
      <Screen
        headerTitle="选择时间"
        style={styles.page}
        headerProps={{
          headerRight: (
            <View style={styles.actions}>
              <HeaderButton onPress={() => this.finishWith([])}>清除</HeaderButton>
              <HeaderButton isMain onPress={this.finish}>
                完成
              </HeaderButton>
            </View>
          ),
        }}
      >
        <PressArea hitSlop={6} onPress={() => this.setStateSafely({ isMonth: !isMonth })} style={styles.switch}>
          <Text style={Theme.commonStyles.info_text}>{isMonth ? '按日选择' : '按月选择'}</Text>
          <ZIcon type={GLYPHS.anotherBatch} size={12} color={Theme.color_base} marginLeft={4} />
        </PressArea>
        {isMonth ? (
          <View style={[styles.box, styles.month, styles.focused]}>
            <Text style={[styles.date, styles.focusedDate]}>{month.format('yyyy-M')}</Text>
          </View>
        ) : (
          <View role="tablist" style={styles.days}>
            {this.renderDay('startDay', '开始日期')}
            <Text style={Theme.commonStyles.font_base}>至</Text>
            {this.renderDay('endDay', '结束日期')}
          </View>
        )}
        <DateWheels
          key={isMonth ? 'month' : dayFocus}
          start={clampDate(shown, min, max)}
          min={min}
          max={max}
          height={WHEEL_HEIGHT}
          isMonthOnly={isMonth}
          onChange={this.changeDate}
        />
      </Screen>
    );
  }
}

const styles = Theme.createStyle({
  page: { backgroundColor: Theme.color_background },
  actions: { flexDirection: 'row', gap: Theme.halfIfEnlarged(20) },
  switch: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    width: 96,
    height: 32,
    margin: 16,
    borderWidth: 1,
    borderColor: Theme.color_gray,
    borderRadius: 4,
  },
  box: {
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderBottomColor: Theme.color_gray,
  },
  month: { marginHorizontal: 16, marginBottom: 16 },
  days: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: 16,
    marginBottom: 16,
  },
  // A date stands in one line on an enlarged display too.
  day: { width: Theme.isEnlarged ? '44%' : '40%' },
  focused: { borderBottomColor: Theme.color_theme },
  date: { fontSize: Theme.isEnlarged ? 12 : 16, lineHeight: 22, color: Theme.color_theme_darker },
  focusedDate: { color: Theme.color_theme },
  missing: { color: Theme.color_default_font },
});
