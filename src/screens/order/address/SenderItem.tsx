import { Text, View } from 'react-native';
import { Label } from '@/components/badge/Label';
import * as Theme from '@/components/theme/Theme';
import { PersonRow } from './PersonRow';

interface Props {
  name: string;
  mobile: string;
  isDefault?: boolean;
  onPress: () => void;
  onEdit?: () => void;
}

/** A sender. */
export const SenderItem = ({ name, mobile, isDefault, onPress, onEdit }: Props) => (
  <PersonRow name={name} onPress={onPress} onEdit={onEdit}>
    <View style={styles.words}>
      <View style={styles.who}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        {isDefault && <Label kind="offer">默认</Label>}
      </View>
      <Text numberOfLines={Theme.nameLines} style={styles.mobile}>
        {mobile}
      </Text>
    </View>
  </PersonRow>
);

const styles = Theme.createStyle({
  words: { minHeight: 56, flexDirection: 'row', flexWrap: Theme.rowWrap, alignItems: 'center', alignContent: 'center' },
  who: { flex: 1, flexBasis: 90, flexDirection: 'row', alignItems: 'center', marginRight: 8 },
  name: { flexShrink: 1, marginRight: 8, fontSize: 15, lineHeight: 22, color: Theme.color_theme_darker },
  mobile: { fontSize: 15, lineHeight: 22, color: Theme.color_base, fontVariant: ['tabular-nums'] },
});
