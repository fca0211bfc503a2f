import type { ReactNode } from 'react';
import { View } from 'react-native';
import { SearchEntryBand } from '@/components/search/SearchEntryBand';
import { Skeleton } from '@/components/skeleton/Skeleton';
import { SkeletonLine } from '@/components/skeleton/SkeletonLine';
import * as Theme from '@/components/theme/Theme';

interface Props {
  /** Of the bar below the search field. */
  barHeight: number;
  /** The skeleton of the first rows. */
  children?: ReactNode;
}

const NAMES = [1, 1, 1, 1];

/** A page of the Home tab that isn't built yet: its search can be used already. */
export const WaitingPage = ({ barHeight, children }: Props) => (
  <View style={styles.page}>
    <SearchEntryBand />
    <View style={[styles.bar, { height: barHeight }]}>
      <Skeleton>
        <SkeletonLine weights={NAMES} span={13} />
      </Skeleton>
    </View>
    {children}
  </View>
);

const styles = Theme.createStyle({
  page: { flex: 1, overflow: 'hidden', backgroundColor: Theme.color_background_gray },
  bar: { justifyContent: 'center', paddingHorizontal: 20, backgroundColor: Theme.color_background },
});
