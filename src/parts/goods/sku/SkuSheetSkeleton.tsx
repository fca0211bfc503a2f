import { View } from 'react-native';
import { ImageExtra } from '@/components/image/ImageExtra';
import { Skeleton, SkeletonBlock } from '@/components/skeleton/Skeleton';
import * as Theme from '@/components/theme/Theme';
import type { PriceRange } from '@/utils/money/priceRange';
import { PriceRangeFigure } from '../PriceRangeFigure';

/** What the page below already knows about the goods. */
export interface GoodsPreview {
  picture?: string;
  price?: PriceRange;
}

/**
 * The height of the sheet for goods with many sizes. A sheet that was shown at this height keeps it when colours and
 * sizes have loaded.
 */
export const WAITING_HEIGHT = 502 + Math.max(Theme.IPHONE_X_LANDSCOPE, 8);

export const SkuSheetSkeleton = ({ picture, price }: GoodsPreview) => (
  <View style={styles.sheet}>
    <View style={styles.header}>
      {picture ? (
        <ImageExtra source={picture} style={styles.picture} />
      ) : (
        <Skeleton>
          <SkeletonBlock style={styles.picture} />
        </Skeleton>
      )}
      <View style={styles.price}>
        {price ? (
          <PriceRangeFigure {...price} />
        ) : (
          <Skeleton>
            <SkeletonBlock style={styles.priceBar} />
          </Skeleton>
        )}
      </View>
    </View>
    <Skeleton>
      <View style={styles.tabs}>
        {[48, 36, 36, 48].map((width, index) => (
          <SkeletonBlock key={index} style={[styles.bar, { width }]} />
        ))}
      </View>
      {Array.from({ length: 4 }, (_, place) => (
        <View key={place} style={styles.row}>
          <SkeletonBlock style={styles.bar} />
          <SkeletonBlock style={styles.stepper} />
        </View>
      ))}
    </Skeleton>
  </View>
);

const PICTURE = Theme.halfIfEnlarged(96);
const bar = { backgroundColor: Theme.companions.skeleton_bar };

const styles = Theme.createStyle({
  sheet: { height: WAITING_HEIGHT, paddingTop: 16, paddingHorizontal: 16 },
  header: { flexDirection: 'row', alignItems: 'flex-end' },
  picture: { width: PICTURE, height: PICTURE, borderRadius: Theme.radius_md },
  price: { flex: 1, marginLeft: 12 },
  priceBar: { ...bar, width: 120, height: 24 },
  tabs: { flexDirection: 'row', alignItems: 'center', gap: 24, height: 56 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 54 },
  bar: { ...bar, width: 56, height: 12 },
  stepper: { ...bar, width: 96, height: 28, borderRadius: 6 },
});
