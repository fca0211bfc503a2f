import { View } from 'react-native';
import * as Theme from '../theme/Theme';
import { BarPill } from './BarPill';

interface Props {
  name: string;
  /** Grey, and a press does nothing. */
  disabled?: boolean;
  onPress: () => unknown;
}

/** The one thing that a form or a payment ends with, at the page's foot. It stays while somebody types. */
export const MainBar = (props: Props) => (
  <View style={styles.bar}>
    <BarPill {...props} isLone style={styles.pill} />
  </View>
);

const styles = Theme.createStyle({
  bar: {
    ...Theme.borderStyle.border_shallow_top,
    height: 48 + Theme.IPHONE_X_LANDSCOPE,
    flexDirection: 'row',
    paddingHorizontal: 4,
    paddingBottom: Theme.IPHONE_X_LANDSCOPE,
    backgroundColor: Theme.color_background,
  },
  pill: { flex: 1 },
});
