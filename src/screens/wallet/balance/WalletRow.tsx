import { Image, Text, View, type ImageSourcePropType } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';

interface Props {
  icon: ImageSourcePropType;
  title: string;
  value?: string;
  isFirst?: boolean;
  onPress: () => unknown;
}

/** A menu entry of the wallet. */
export const WalletRow = ({ icon, title, value, isFirst = false, onPress }: Props) => (
  <PressArea aria-label={value ? `${title} ${value}` : title} onPress={onPress} style={styles.row}>
    <Image source={icon} style={styles.icon} />
    <View style={[styles.words, !isFirst && styles.line]}>
      <Text style={styles.title}>{title}</Text>
      {value && <Text style={styles.value}>{value}</Text>}
      <ZIcon type={GLYPHS.right} size={14} color={Theme.color_default_font} />
    </View>
  </PressArea>
);

const styles = Theme.createStyle({
  row: { flexDirection: 'row', alignItems: 'center', paddingLeft: Theme.halfIfEnlarged(8) },
  words: {
    flex: 1,
    height: 56,
    marginLeft: Theme.halfIfEnlarged(12),
    paddingRight: Theme.halfIfEnlarged(8),
    flexDirection: 'row',
    alignItems: 'center',
  },
  line: Theme.borderStyle.border_shallow_top,
  icon: { width: 22, height: 22 },
  title: { flex: 1, fontSize: Theme.smallerIfEnlarged(15), lineHeight: 22, color: Theme.color_base_ },
  value: { ...Theme.commonStyles.info_text, marginRight: Theme.halfIfEnlarged(8), color: Theme.color_secondary },
});
