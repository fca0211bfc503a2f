import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import * as Theme from '@/components/theme/Theme';

/** A stall's first character, in place of a picture. */
export const StallInitial = ({ name, style }: { name?: string | null; style?: StyleProp<ViewStyle> }) => (
  <View aria-hidden style={[styles.box, style]}>
    <Text style={styles.letter}>{Array.from(name ?? '')[0]}</Text>
  </View>
);

const styles = Theme.createStyle({
  box: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: Theme.color_gray,
    borderRadius: Theme.radius_md,
    backgroundColor: Theme.color_background,
  },
  letter: { fontSize: 20, lineHeight: 28, fontWeight: '700', color: Theme.color_theme_darker },
});
