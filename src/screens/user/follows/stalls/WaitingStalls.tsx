import { View } from 'react-native';
import { SkeletonBlock, SkeletonPage } from '@/components/skeleton/Skeleton';
import { SkeletonEntry } from '@/components/skeleton/SkeletonEntry';
import { SkeletonRows } from '@/components/skeleton/SkeletonRows';
import * as Theme from '@/components/theme/Theme';
import { TILE } from './StallGoods';

const HEIGHT = TILE + 118;

/** The skeleton of the first followed stalls, each with its name and newest goods. */
export const WaitingStalls = () => (
  <SkeletonPage>
    <SkeletonRows height={HEIGHT} style={styles.card}>
      <>
        <SkeletonEntry picture={42} lines={[40, 60]} />
        <View style={styles.goods}>
          <SkeletonBlock style={styles.tile} />
          <SkeletonBlock style={styles.tile} />
          <SkeletonBlock style={styles.tile} />
        </View>
      </>
    </SkeletonRows>
  </SkeletonPage>
);

const styles = Theme.createStyle({
  card: {
    height: HEIGHT - 8,
    marginBottom: 8,
    paddingVertical: 12,
    paddingHorizontal: 16,
    backgroundColor: Theme.color_background,
  },
  goods: { flexDirection: 'row', gap: 5, marginTop: 10 },
  tile: { width: TILE, height: TILE },
});
