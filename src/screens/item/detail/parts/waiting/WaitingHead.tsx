import { memo } from 'react';
import { View } from 'react-native';
import { SkeletonPage, Skeleton } from '@/components/skeleton/Skeleton';
import { SkeletonLine } from '@/components/skeleton/SkeletonLine';
import * as Theme from '@/components/theme/Theme';
import { PRICE_LINE } from '../price/PriceLine';

/** The skeleton of price, title and item number. */
export const WaitingHead = memo(function WaitingHead() {
  return (
    <SkeletonPage style={styles.block}>
      <Skeleton>
        <View style={styles.price}>
          <SkeletonLine weights={40} />
        </View>
        <View style={styles.title}>
          <SkeletonLine weights={84} />
          <SkeletonLine weights={52} />
        </View>
        <View style={styles.number}>
          <SkeletonLine weights={[22, 32]} span={46} />
        </View>
      </Skeleton>
    </SkeletonPage>
  );
});

const styles = Theme.createStyle({
  block: { paddingHorizontal: 16, paddingTop: 12, paddingBottom: 4, backgroundColor: Theme.color_background },
  price: { height: PRICE_LINE, justifyContent: 'center' },
  title: { height: 46, marginTop: 8, justifyContent: 'space-evenly' },
  number: { height: 24, marginTop: 6, justifyContent: 'center' },
});
