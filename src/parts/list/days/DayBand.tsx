import { Text, View } from 'react-native';
import * as Theme from '@/components/theme/Theme';

/** Its height. */
export const DAY_BAND = 36;

/** The header above the rows of one day. */
export const DayBand = ({ name }: { name: string }) => (
  <View style={styles.band}>
    <Text role="heading" style={styles.name}>
      {name}
    </Text>
  </View>
);

const styles = Theme.createStyle({
  band: {
    height: DAY_BAND,
    justifyContent: 'center',
    paddingHorizontal: 16,
    backgroundColor: Theme.color_background_gray,
  },
  name: { fontSize: 13, lineHeight: 18, fontWeight: Theme.text_weight_medium, color: Theme.color_base },
});
