import { View } from 'react-native';
import { Skeleton } from '@/components/skeleton/Skeleton';
import { SkeletonLine } from '@/components/skeleton/SkeletonLine';
import * as Theme from '@/components/theme/Theme';
import { WaitingCards } from '@/parts/goods/list/WaitingCards';
import { GoodsSortBarHeight } from '@/parts/goods/sort/GoodsSortBar';

const BARS = [44, GoodsSortBarHeight];

/** The skeleton of a stall's page, below its header. */
export const WaitingStall = () => (
  <View style={styles.page}>
    {BARS.map((height) => (
      <View key={height} style={[styles.bar, { height }]}>
        <Skeleton>
          <SkeletonLine weights={[1, 1, 1, 1]} span={12} />
        </Skeleton>
      </View>
    ))}
    <WaitingCards />
  </View>
);

const styles = Theme.createStyle({
  page: { flex: 1, overflow: 'hidden' },
  bar: {
    ...Theme.borderStyle.border_bottom_shallow,
    justifyContent: 'center',
    paddingHorizontal: 32,
    backgroundColor: Theme.color_background,
  },
});
