import { View } from 'react-native';
import * as Theme from '../theme/Theme';

/** Heads a page for screen readers where no title is drawn: they say where one is, and people return there at once. */
export const PageName = ({ children }: { children: string }) => (
  <View accessible role="heading" aria-label={children} pointerEvents="none" style={styles.name} />
);

const styles = Theme.createStyle({
  name: { position: 'absolute', top: Theme.TOP_OFFSET, left: 0, right: 0, height: 1 },
});
