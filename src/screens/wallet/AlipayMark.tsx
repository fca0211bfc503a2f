import { Text, View } from 'react-native';
import * as Theme from '@/components/theme/Theme';

/** Alipay's short name, because its logo is a trademark. */
export const AlipayMark = ({ size }: { size: number }) => (
  <View aria-hidden style={[styles.circle, { width: size, height: size, borderRadius: size / 2 }]}>
    <Text style={[styles.name, { fontSize: size * 0.56, lineHeight: size }]}>支</Text>
  </View>
);

const styles = Theme.createStyle({
  circle: { alignItems: 'center', backgroundColor: Theme.color_system_btn },
  name: { fontWeight: '700', color: Theme.color_background },
});
