import { StyleSheet, View } from 'react-native';
import type { ScreenCover as Cover } from './types';

export const ScreenCover = (({ isCovered, children }) => (
  <View
    accessibilityElementsHidden={isCovered}
    importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'}
    style={styles.screen}
  >
    {children}
  </View>
)) satisfies Cover;

const styles = StyleSheet.create({ screen: { flex: 1 } });
