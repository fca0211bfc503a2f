import { Text, View } from 'react-native';
import { Label } from '../../../components/badge/Label';
import { PressArea } from '../../../components/form/PressArea';
import { GLYPHS } from '../../../components/icon/GLYPHS';
import { ZIcon } from '../../../components/icon/ZIcon';
import * as Theme from '../../../components/theme/Theme';

interface Props {
  name: string;
  mobile: string;
  isDefault?: boolean;
  onPress: () => void;
  onEdit?: () => void;
}

export const SenderItem = ({ name, mobile, isDefault, onPress, onEdit }: Props) => (
  <View style={styles.row}>
    <PressArea pressedOpacity={Theme.press.card} onPress={onPress} style={styles.words}>
      <View style={styles.who}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        {isDefault && <Label kind="offer">默认</Label>}
      </View>
      <Text numberOfLines={1} style={styles.mobile}>
        {mobile}
      </Text>
    </PressArea>
    {onEdit && (
      <PressArea aria-label={`修改${name}`} onPress={onEdit} style={styles.pencil}>
        <ZIcon type={GLYPHS.edit} size={20} color={Theme.color_base} />
      </PressArea>
    )}
  </View>
);

const styles = Theme.createStyle({
  row: {
    ...Theme.borderStyle.border_bottom_shallow,
    height: 56,
    flexDirection: 'row',
    paddingLeft: 16,
    backgroundColor: Theme.color_background,
  },
  words: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingRight: 12 },
  who: { flex: 1, flexDirection: 'row', alignItems: 'center', marginRight: 8 },
  name: { flexShrink: 1, marginRight: 8, fontSize: 15, lineHeight: 22, color: Theme.color_theme_darker },
  mobile: { fontSize: 15, lineHeight: 22, color: Theme.color_base, fontVariant: ['tabular-nums'] },
  pencil: { width: 52, alignItems: 'center', justifyContent: 'center' },
});
