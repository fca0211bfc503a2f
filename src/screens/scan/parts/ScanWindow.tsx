import type { ReactNode } from 'react';
import { View } from 'react-native';
import * as Theme from '@/components/theme/Theme';

/** Smaller in a low window, where its texts need the room. */
const SIZE = Math.min(260, Theme.SCREEN_WIDTH - 16, Theme.SCREEN_HEIGHT * 0.4);
const TURNS = ['0deg', '90deg', '180deg', '270deg'];

/** The clear square in the middle of a darkened picture. `below` stands under it, `children` in it. */
export const ScanWindow = ({ children, below }: { children?: ReactNode; below: ReactNode }) => (
  <View style={styles.mask} pointerEvents="box-none">
    <View style={styles.shade} />
    <View style={styles.row} pointerEvents="box-none">
      <View style={styles.shade} />
      <View style={styles.window} pointerEvents="box-none">
        {TURNS.map((rotate) => (
          <View key={rotate} pointerEvents="none" style={[styles.turning, { transform: [{ rotate }] }]}>
            <View style={styles.corner} />
          </View>
        ))}
        {children}
      </View>
      <View style={styles.shade} />
    </View>
    <View style={[styles.shade, styles.below]}>{below}</View>
  </View>
);

const styles = Theme.createStyle({
  mask: { ...Theme.absoluteFillObject },
  shade: { flex: 1, backgroundColor: Theme.alpha(Theme.color_theme_darker, 0.62) },
  row: { flexDirection: 'row', height: SIZE },
  window: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'flex-end' },
  turning: { ...Theme.absoluteFillObject },
  corner: {
    width: 24,
    height: 24,
    borderTopWidth: 3,
    borderLeftWidth: 3,
    borderTopLeftRadius: 4,
    borderColor: Theme.color_background,
  },
  below: { alignItems: 'center', justifyContent: 'space-between' },
});
