import { Text, View } from 'react-native';
import { Label } from '@/components/badge/Label';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import type { WithdrawAccount } from '@/framework/api/records/wallet';
import { AlipayMark } from '../AlipayMark';

interface Props {
  account: WithdrawAccount;
  onPress: () => void;
}

export const WithdrawAccountRow = ({ account: { name, account, isDefault }, onPress }: Props) => (
  <PressArea pressedOpacity={Theme.press.card} onPress={onPress} style={styles.row}>
    <AlipayMark size={38} />
    <View style={styles.words}>
      <View style={styles.head}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        {Boolean(isDefault) && <Label kind="offer">默认</Label>}
      </View>
      <Text numberOfLines={1} style={styles.account}>
        {account}
      </Text>
    </View>
    <ZIcon type={GLYPHS.right} size={14} color={Theme.color_default_font} />
  </PressArea>
);

const styles = Theme.createStyle({
  row: {
    ...Theme.borderStyle.border_bottom_shallow,
    minHeight: 76,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    backgroundColor: Theme.color_background,
  },
  words: { flex: 1, marginHorizontal: 12 },
  head: { flexDirection: 'row', flexWrap: Theme.rowWrap },
  name: { flexShrink: 1, marginRight: 8, fontSize: 16, lineHeight: 22, color: Theme.color_theme_darker },
  account: { ...Theme.commonStyles.info_text, marginTop: 2 },
});
