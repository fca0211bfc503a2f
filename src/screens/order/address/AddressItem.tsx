import { Text, View } from 'react-native';
import { Label } from '../../../components/badge/Label';
import { PressArea } from '../../../components/form/PressArea';
import { GLYPHS } from '../../../components/icon/GLYPHS';
import { ZIcon } from '../../../components/icon/ZIcon';
import * as Theme from '../../../components/theme/Theme';
import type { Receiver } from '../../../framework/api/records/address';
import { readableMobile } from '../../../utils/common/readableMobile';

interface Props {
  address: Receiver;
  onPress?: () => unknown;
  /** Without it there is no pencil. */
  onEdit?: () => unknown;
}

/** Somebody whom parcels go to. */
export const AddressItem = ({ address, onPress, onEdit }: Props) => {
  const { name, mobile, isDefault, is_temp } = address;
  return (
    <View style={styles.row}>
      <PressArea
        disabled={!onPress}
        role={onPress ? 'button' : 'none'}
        pressedOpacity={Theme.press.card}
        onPress={onPress}
        style={styles.words}
      >
        <View style={styles.head}>
          <Text numberOfLines={1} style={[styles.title, styles.name]}>
            {name}
          </Text>
          <Text numberOfLines={1} style={[styles.title, styles.mobile]}>
            {readableMobile(mobile)}
          </Text>
          {isDefault ? <Label kind="offer">默认</Label> : is_temp && <Label kind="passing">临时</Label>}
        </View>
        <Text numberOfLines={2} style={styles.address}>
          {address.address}
        </Text>
      </PressArea>
      {onEdit && (
        <PressArea aria-label={`修改${name}`} onPress={onEdit} style={styles.pencil}>
          <ZIcon type={GLYPHS.edit} size={20} color={Theme.color_base} />
        </PressArea>
      )}
    </View>
  );
};

const styles = Theme.createStyle({
  row: { flexDirection: 'row', minHeight: 76, paddingLeft: 16, backgroundColor: Theme.color_background },
  words: {
    ...Theme.borderStyle.border_bottom_shallow,
    flex: 1,
    justifyContent: 'center',
    paddingVertical: 12,
    paddingRight: 8,
  },
  head: { flexDirection: 'row', flexWrap: Theme.isEnlarged ? 'wrap' : 'nowrap', alignItems: 'center' },
  title: { fontSize: 16, lineHeight: 22, color: Theme.color_theme_darker },
  name: { flexShrink: 1, marginRight: 10, fontWeight: Theme.text_weight_medium },
  mobile: { flexShrink: 0, marginRight: 8, fontVariant: ['tabular-nums'] },
  address: { marginTop: 2, fontSize: 13, lineHeight: 18, color: Theme.color_secondary },
  pencil: {
    ...Theme.borderStyle.border_bottom_shallow,
    width: 52,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
