import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';

/** Invites guests to sign in. Placed below the pages, so that it covers no goods or buttons. */
export const LoginBar = ({ onPress }: { onPress: () => void }) => (
  <View style={styles.bar}>
    <Text style={styles.text}>登录找款更轻松</Text>
    <PressArea hitSlop={8} onPress={onPress} pressedOpacity={Theme.press.pill} style={styles.button}>
      <Text style={styles.buttonText}>立即登录</Text>
    </PressArea>
  </View>
);

const styles = Theme.createStyle({
  bar: {
    height: 44,
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: Theme.alpha('#000000', 0.8),
  },
  text: { fontSize: 14, color: Theme.color_background },
  button: {
    height: 28,
    paddingHorizontal: 16,
    borderRadius: 14,
    justifyContent: 'center',
    backgroundColor: Theme.color_hightlight,
  },
  buttonText: { fontSize: 13, fontWeight: '600', color: Theme.color_background },
});
