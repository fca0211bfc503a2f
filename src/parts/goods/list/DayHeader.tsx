import { Text, View } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import { chinaNow } from '@/framework/date/ChinaTime';

interface Props {
  /** "2026-05-06" */
  date: string;
}

/** With the year only if it isn't the current one. */
export const dayText = (date: string, thisYear = chinaNow().year): string => {
  const [year, month, day] = date.split('-');
  const years = year && Number(year) !== thisYear ? `${year}年` : '';
  return `${years}${month || '--'}月${day || '--'}日`;
};

/** The header above the goods of one day. */
export const DayHeader = ({ date }: Props) => (
  <View style={styles.band}>
    <Text role="heading" style={styles.text}>
      {dayText(date)}
    </Text>
  </View>
);

const styles = Theme.createStyle({
  band: { height: 40, paddingHorizontal: 8, justifyContent: 'center', backgroundColor: Theme.color_background_gray },
  text: { fontSize: 14, color: Theme.color_secondary },
});
