import { View } from 'react-native';
import * as Theme from '../theme/Theme';

/**
 * An invisible heading for pages without a title, so that screen readers can announce the page and return to its start.
 */
export const PageName = ({ children }: { children: string }) => (
  <View accessible role="heading" aria-label={children} pointerEvents="none" style={styles.name} />
);

const styles = Theme.createStyle({
  name: { position: 'absolute', top: Theme.TOP_OFFSET, left: 0, right: 0, height: 1 },
});
