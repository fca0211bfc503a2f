import { Text, View } from 'react-native';
import { Label } from '@/components/badge/Label';
import * as Theme from '@/components/theme/Theme';
import type { Receiver } from '@/framework/api/records/address';
import { formatMobile } from '@/utils/common/formatMobile';
import { PersonRow } from './PersonRow';

interface Props {
  address: Receiver;
  onPress?: () => unknown;
  onEdit?: () => unknown;
}

/** A receiver. */
export const AddressItem = ({ address, onPress, onEdit }: Props) => {
  const { name, mobile, isDefault, is_temp } = address;
  return (
    <PersonRow name={name} onPress={onPress} onEdit={onEdit}>
      <View style={styles.words}>
        <View style={styles.head}>
          <Text numberOfLines={1} style={[styles.title, styles.name]}>
            {name}
          </Text>
          <Text numberOfLines={Theme.nameLines} style={[styles.title, styles.mobile]}>
            {formatMobile(mobile)}
          </Text>
          {isDefault ? <Label kind="offer">默认</Label> : is_temp && <Label kind="passing">临时</Label>}
        </View>
        <Text numberOfLines={2} style={styles.address}>
          {address.address}
        </Text>
      </View>
    </PersonRow>
  );
};

const styles = Theme.createStyle({
  words: { minHeight: 76, justifyContent: 'center', paddingVertical: 12 },
  head: { flexDirection: 'row', flexWrap: Theme.rowWrap, alignItems: 'center' },
  title: { fontSize: 16, lineHeight: 22, color: Theme.color_theme_darker },
  name: { flexShrink: 1, marginRight: 10, fontWeight: Theme.text_weight_medium },
  mobile: { flexShrink: 0, marginRight: 8, fontVariant: ['tabular-nums'] },
  address: { marginTop: 2, fontSize: 13, lineHeight: 18, color: Theme.color_secondary },
});
