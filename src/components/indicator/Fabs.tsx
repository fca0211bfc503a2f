import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import * as Theme from '../theme/Theme';

export interface FabsProps {
  /** Without a count, or with 0, a dot is shown. */
  number?: number | string;
  style?: StyleProp<ViewStyle>;
}

/** A badge with a count in the corner of another view. */
export const Fabs = ({ number, style }: FabsProps) =>
  Number(number) === 0 || !number ? (
    <View style={[styles.dot, style]} />
  ) : (
    <View style={[styles.badge, style]}>
      <Text style={styles.number}>{number}</Text>
    </View>
  );

const styles = Theme.createStyle({
  dot: {
    position: 'absolute',
    top: 14,
    right: -14,
    width: 6,
    height: 6,
    borderRadius: 3,
    backgroundColor: Theme.color_text_main,
  },
  badge: {
    position: 'absolute',
    top: Theme.isIOS ? 12 : 6,
    right: 15,
    zIndex: 10,
    minWidth: 14,
    minHeight: 14,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 3,
    borderRadius: 7,
    backgroundColor: Theme.color_text_main,
  },
  number: { fontSize: 9, lineHeight: 14, fontWeight: '600', color: Theme.color_background },
});
