import { View } from 'react-native';
import { Skeleton, SkeletonBlock } from '../../../components/skeleton/Skeleton';
import * as Theme from '../../../components/theme/Theme';

/** As high as most goods make the sheet, so that it doesn't jump when their colours and sizes come. */
export const SkuSheetSkeleton = () => (
  <Skeleton style={styles.sheet}>
    <View style={styles.header}>
      <SkeletonBlock style={styles.picture} />
      <SkeletonBlock style={styles.price} />
    </View>
    <View style={styles.tabs}>
      {[48, 36, 36, 48].map((width, place) => (
        <SkeletonBlock key={place} style={[styles.bar, { width }]} />
      ))}
    </View>
    {Array.from({ length: 4 }, (_, place) => (
      <View key={place} style={styles.row}>
        <SkeletonBlock style={styles.bar} />
        <SkeletonBlock style={styles.stepper} />
      </View>
    ))}
  </Skeleton>
);

const bar = { backgroundColor: Theme.companions.skeleton_bar };

const styles = Theme.createStyle({
  sheet: { height: 486, paddingTop: 16, paddingHorizontal: 16 },
  header: { flexDirection: 'row', alignItems: 'flex-end' },
  picture: { width: 96, height: 96, borderRadius: Theme.radius_md },
  price: { ...bar, width: 120, height: 24, marginLeft: 12 },
  tabs: { flexDirection: 'row', alignItems: 'center', gap: 24, height: 56 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 54 },
  bar: { ...bar, width: 56, height: 12 },
  stepper: { ...bar, width: 96, height: 28, borderRadius: 6 },
});
