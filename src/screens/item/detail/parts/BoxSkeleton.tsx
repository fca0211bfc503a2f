import { View } from 'react-native';
import { AutoSkeleton } from '../../../../components/skeleton/AutoSkeleton';
import * as Theme from '../../../../components/theme/Theme';

/** Keeps the place of a block that is still to come, so that the page doesn't jump. */
export const BoxSkeleton = ({ height, hasGap }: { height: number; hasGap?: boolean }) => (
  <View style={[styles.box, { height }, hasGap && styles.gap]}>
    <AutoSkeleton isShowSkeleton maxColumn={3} style={styles.rows} />
  </View>
);

const styles = Theme.createStyle({
  box: {
    width: Theme.SCREEN_WIDTH,
    paddingHorizontal: 16,
    paddingVertical: 8,
    backgroundColor: Theme.color_background,
  },
  gap: { marginTop: 8 },
  rows: { flex: 1 },
});
