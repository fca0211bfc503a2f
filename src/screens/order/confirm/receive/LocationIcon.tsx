import { View } from 'react-native';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';

export const LocationIcon = () => (
  <View style={styles.mark}>
    <ZIcon type={GLYPHS.place} size={18} color={Theme.color_theme} />
  </View>
);

const styles = Theme.createStyle({
  mark: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: Theme.companions.selected_fill,
  },
});
