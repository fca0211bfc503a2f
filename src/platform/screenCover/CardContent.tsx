import { StyleSheet, View, type ViewProps } from 'react-native';

/**
 * Replaces the navigation library's own in the browser, which measures the page and writes a style sheet for the
 * address bar at every push: everything visible is then laid out twice before the new screen is painted.
 */
export const CardContent = ({ style, ...card }: ViewProps) => (
  <View {...card} pointerEvents="box-none" style={[styles.card, style]} />
);

const styles = StyleSheet.create({ card: { flex: 1, overflow: 'hidden' } });
