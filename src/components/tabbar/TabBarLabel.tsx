import { Text, View } from 'react-native';
import * as Theme from '../theme/Theme';
import { findTab } from './tabs';

/** The label of one tab, for the tab screen's `navigationOptions`. */
export const TabBarLabel = (focused: boolean, type: string) => (
  <View style={styles.wrapper}>
    <Text style={[styles.label, focused && styles.active]}>{findTab(type)?.label ?? ''}</Text>
  </View>
);

const styles = Theme.createStyle({
  wrapper: { width: '100%', marginBottom: 5, alignItems: 'center' },
  label: { fontSize: 10, lineHeight: 14, color: Theme.color_theme_base },
  active: { fontWeight: '600', color: Theme.color_theme },
});
