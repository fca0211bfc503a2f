import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';

interface Props {
  onLogin: () => void;
  onClose: () => void;
}

/** What an account is good for here. A press opens the login. */
export const LoginTip = ({ onLogin, onClose }: Props) => (
  <View style={styles.bar}>
    <PressArea onPress={onLogin} style={styles.words}>
      <ZIcon type={GLYPHS.notice} size={16} color={Theme.color_tips} />
      <Text numberOfLines={1} style={styles.text}>
        登录后可同步电脑与手机进货车的商品
      </Text>
    </PressArea>
    <PressArea aria-label="关闭提示" onPress={onClose} style={styles.close}>
      <ZIcon type={GLYPHS.close} size={12} color={Theme.color_tips} />
    </PressArea>
  </View>
);

const styles = Theme.createStyle({
  bar: { flexDirection: 'row', width: '100%', height: 40, backgroundColor: Theme.color_tip_bg },
  words: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingLeft: 12 },
  text: { flex: 1, marginLeft: 8, fontSize: 13, lineHeight: 18, color: Theme.color_tips },
  close: { width: 44, alignItems: 'center', justifyContent: 'center' },
});
