import { View } from 'react-native';
import { SkeletonBlock, SkeletonPage } from '@/components/skeleton/Skeleton';
import { SkeletonEntry } from '@/components/skeleton/SkeletonEntry';
import { SkeletonLine } from '@/components/skeleton/SkeletonLine';
import { SkeletonRows } from '@/components/skeleton/SkeletonRows';
import * as Theme from '@/components/theme/Theme';

const SIDE = Math.floor((Theme.SCREEN_WIDTH - 42) / 3);
const STALL = 52;

/** Placeholders for the first posts, each with three pictures and its goods. */
export const WaitingPosts = ({ hiddenShop = false }: { hiddenShop?: boolean }) => (
  <SkeletonPage>
    <SkeletonRows height={SIDE + 214 + (hiddenShop ? 0 : STALL)} style={styles.card}>
      <>
        {!hiddenShop && <SkeletonEntry picture={40} lines={[36, 52]} style={styles.stall} />}
        <SkeletonLine weights={86} style={styles.line} />
        <SkeletonLine weights={50} style={styles.line} />
        <View style={styles.pictures}>
          {[1, 2, 3].map((place) => (
            <SkeletonBlock key={place} style={styles.picture} />
          ))}
        </View>
        <SkeletonBlock style={styles.goods} />
      </>
    </SkeletonRows>
  </SkeletonPage>
);

const styles = Theme.createStyle({
  card: { marginBottom: 8, paddingTop: 14, paddingHorizontal: 16, backgroundColor: Theme.color_background },
  stall: { height: 40, marginBottom: STALL - 40 },
  line: { height: 20 },
  pictures: { flexDirection: 'row', gap: 5, marginTop: 8 },
  picture: { width: SIDE, height: SIDE, borderRadius: 4 },
  goods: { width: '100%', height: 88, marginTop: 12, marginBottom: 44, borderRadius: 4 },
});
