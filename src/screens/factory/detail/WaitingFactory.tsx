import { View } from 'react-native';
import { Skeleton, SkeletonBlock, SkeletonPage } from '@/components/skeleton/Skeleton';
import { SkeletonEntry } from '@/components/skeleton/SkeletonEntry';
import * as Theme from '@/components/theme/Theme';
import { BANNER_HEIGHT, TAB_BAR_HEIGHT } from './headSizes';

/** Its notice, its place, what it does and how large it is. */
const BLOCKS = [
  [24, 92, 60],
  [28, 20, 48, 72, 88, 60, 36, 64],
  [52, 44, 60],
  [80, 72, 80, 72, 80],
];

/** The skeleton of a factory's profile. */
export const WaitingFactory = () => (
  <SkeletonPage>
    <SkeletonBlock style={styles.banner} />
    <View style={styles.tabs} />
    {BLOCKS.map((lines, index) => (
      <View key={index} style={styles.block}>
        <Skeleton>
          <SkeletonEntry lines={lines} />
        </Skeleton>
      </View>
    ))}
    <SkeletonBlock style={styles.photo} />
  </SkeletonPage>
);

const styles = Theme.createStyle({
  banner: { width: '100%', height: BANNER_HEIGHT, borderRadius: 0 },
  tabs: { ...Theme.borderStyle.border_bottom_shallow, height: TAB_BAR_HEIGHT, backgroundColor: Theme.color_background },
  photo: { width: '100%', height: Theme.SCREEN_WIDTH, borderRadius: 0 },
  block: { marginBottom: 8, paddingVertical: 16, paddingHorizontal: 16, backgroundColor: Theme.color_background },
});
