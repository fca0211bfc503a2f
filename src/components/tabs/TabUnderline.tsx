import { View } from 'react-native';
import * as Theme from '../theme/Theme';

/** The short underline of a selected tab. */
export const TabUnderline = () => <View style={styles.underline} />;

const styles = Theme.createStyle({
  underline: {
    position: 'absolute',
    bottom: 0,
    width: 20,
    height: 2,
    borderRadius: 1,
    backgroundColor: Theme.color_options_text,
  },
});
