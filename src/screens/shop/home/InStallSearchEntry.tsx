import { Text, type StyleProp, type ViewStyle } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';

interface Props {
  hint: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Looks like a field and opens the search in this stall. */
export const InStallSearchEntry = ({ hint, onPress, style }: Props) => (
  <PressArea hitSlop={{ top: 6, bottom: 6 }} onPress={onPress} style={[styles.field, style]}>
    <ZIcon type={GLYPHS.search} size={14} color={Theme.color_default_font} />
    <Text numberOfLines={1} style={styles.hint}>
      {hint}
    </Text>
  </PressArea>
);

const styles = Theme.createStyle({
  field: {
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    borderRadius: 16,
    backgroundColor: Theme.color_background_gray,
  },
  hint: { marginLeft: 6, fontSize: 13, lineHeight: 18, color: Theme.color_default_font },
});
