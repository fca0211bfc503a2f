import { Text } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import { chinaNow } from '@/framework/date/ChinaTime';

const DECEMBER = 11;

/** The last day on which this year's points are valid; only in December. */
export const clearingDay = (now = chinaNow()): string | undefined =>
  now.month === DECEMBER ? `${now.year}-12-31` : undefined;

/** A warning for stalls that still have points. */
export const ClearingNote = ({ points = 0 }: { points?: number }) => {
  const day = clearingDay();
  if (!day || points === 0) return null;
  return (
    <Text style={styles.note}>
      将于 <Text style={styles.day}>{day}</Text> 清空
    </Text>
  );
};

const styles = Theme.createStyle({
  note: { fontSize: 13, lineHeight: 18, color: Theme.color_secondary },
  day: { color: Theme.color_theme },
});
