import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';
import type { ChinaTime } from '@/framework/date/ChinaTime';

interface Props {
  first?: ChinaTime;
  last?: ChinaTime;
  /** Without a handler, the day is only shown. */
  onPressFirst?: () => void;
  onPressLast?: () => void;
}

const Day = ({ day, hint, onPress }: { day?: ChinaTime; hint: string; onPress?: () => void }) => (
  <PressArea disabled={!onPress} onPress={onPress} style={styles.day}>
    <Text style={[styles.text, !day && styles.hint]}>{day?.format('yyyy-MM-dd') ?? hint}</Text>
  </PressArea>
);

/** The first and the last day of a period. */
export const DayRange = ({ first, last, onPressFirst, onPressLast }: Props) => (
  <View style={styles.days}>
    <Day day={first} hint="开始时间" onPress={onPressFirst} />
    <Text style={styles.dash}>—</Text>
    <Day day={last} hint="结束时间" onPress={onPressLast} />
  </View>
);

const styles = Theme.createStyle({
  days: {
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: 8,
    paddingHorizontal: 12,
    paddingBottom: 16,
    backgroundColor: Theme.color_background,
  },
  day: {
    flex: 1,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 5,
    backgroundColor: Theme.companions.chip_fill,
  },
  text: { fontSize: 13, lineHeight: 18, color: Theme.color_theme_darker },
  hint: { color: Theme.color_default_font },
  dash: { marginHorizontal: 8, color: Theme.color_default_font },
});
