import { View } from 'react-native';
import { Skeleton, SkeletonBlock } from '@/components/skeleton/Skeleton';
import { SkeletonLine } from '@/components/skeleton/SkeletonLine';
import * as Theme from '@/components/theme/Theme';
import { WaitingCards } from '@/parts/goods/list/WaitingCards';
import { GoodsSortBarHeight } from '@/parts/goods/sort/GoodsSortBar';
import { LIST_TOP } from '../homeSizes';

const COLUMNS = Math.min(5, Math.floor(Theme.SCREEN_WIDTH / 60));
const CELL = Math.floor((Theme.SCREEN_WIDTH - 16) / COLUMNS);
const PICTURE = Math.floor((CELL * 2) / 3);
const CELL_HEIGHT = PICTURE + 34;
const PADDING = 8;

/** So many sub-categories are shown, and "查看更多" after them. */
export const SHOWN = 9;

export const heightOfGrid = (count = SHOWN): number => {
  if (count === 0) return 0;
  return Math.ceil((Math.min(count, SHOWN) + 1) / COLUMNS) * CELL_HEIGHT + PADDING;
};

export const cellStyles = Theme.createStyle({
  grid: {
    width: Theme.SCREEN_WIDTH,
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingHorizontal: 8,
    paddingTop: PADDING,
    backgroundColor: Theme.color_background,
  },
  cell: { width: CELL, height: CELL_HEIGHT, alignItems: 'center' },
  place: { width: PICTURE, height: PICTURE, alignItems: 'center', justifyContent: 'center' },
  picture: { width: PICTURE, height: PICTURE, borderRadius: 8 },
  more: { width: 0.6 * PICTURE, height: 0.6 * PICTURE },
});

/** The skeleton of the sub-categories. */
export const WaitingCells = () => (
  <View style={styles.ground}>
    <Skeleton style={cellStyles.grid}>
      {Array.from({ length: SHOWN + 1 }, (_, index) => (
        <View key={index} style={cellStyles.cell}>
          <SkeletonBlock style={cellStyles.picture} />
          <SkeletonLine weights={60} style={styles.name} />
        </View>
      ))}
    </Skeleton>
  </View>
);

/** The page of a category that isn't built yet, under the head that all of them share. */
export const WaitingCategory = () => (
  <>
    <View style={styles.top}>
      <WaitingCells />
    </View>
    <WaitingCards />
  </>
);

const styles = Theme.createStyle({
  ground: { backgroundColor: Theme.color_background },
  top: { paddingTop: LIST_TOP, paddingBottom: GoodsSortBarHeight, backgroundColor: Theme.color_background },
  name: { marginTop: 10, justifyContent: 'center' },
});
