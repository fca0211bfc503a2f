import { View } from 'react-native';
import { SkeletonBlock, SkeletonPage } from '@/components/skeleton/Skeleton';
import { SkeletonEntry } from '@/components/skeleton/SkeletonEntry';
import { SkeletonRows } from '@/components/skeleton/SkeletonRows';
import * as Theme from '@/components/theme/Theme';

const HEIGHT = 174;
const GOODS = 5;

/** The skeleton of the first flagship stalls with their newest goods. */
export const WaitingStallCards = () => (
  <SkeletonPage>
    <SkeletonRows height={HEIGHT + 8} style={styles.card}>
      <>
        <SkeletonEntry picture={44} lines={[40, 72, 56]} style={styles.head} />
        <View style={styles.goods}>
          {Array.from({ length: GOODS }, (_, index) => (
            <SkeletonBlock key={index} style={styles.one} />
          ))}
        </View>
      </>
    </SkeletonRows>
  </SkeletonPage>
);

const styles = Theme.createStyle({
  card: {
    height: HEIGHT,
    marginHorizontal: 8,
    marginBottom: 8,
    paddingVertical: 12,
    paddingHorizontal: 12,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: Theme.color_background,
  },
  head: { height: 70 },
  goods: { flexDirection: 'row', gap: 8, marginTop: 8 },
  one: { width: 72, height: 72, borderRadius: 4 },
});
