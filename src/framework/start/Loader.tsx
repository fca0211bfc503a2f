import { ActivityIndicator, View } from 'react-native';
import * as Theme from '@/components/theme/Theme';

/** Shown while the services start. */
export const Loader = () => (
  <View style={styles.wrapper}>
    <ActivityIndicator size="large" color={Theme.color_theme} accessibilityLabel="正在启动" />
  </View>
);

const styles = Theme.createStyle({
  wrapper: { flex: 1, width: '100%', alignItems: 'center', justifyContent: 'center' },
});
