import { View } from 'react-native';
import { BarPill } from '../../../../components/bottombar/BarPill';
import * as Theme from '../../../../components/theme/Theme';

interface Props {
  name: string;
  onSave: () => unknown;
}

/** The foot of a form. It stays while somebody types. */
export const SaveBar = ({ name, onSave }: Props) => (
  <View style={styles.bar}>
    <BarPill name={name} isLone onPress={onSave} style={styles.pill} />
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
