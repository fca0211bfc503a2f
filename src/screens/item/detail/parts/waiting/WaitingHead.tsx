import { View } from 'react-native';
import { SkeletonPage, Skeleton } from '../../../../../components/skeleton/Skeleton';
import { SkeletonLine } from '../../../../../components/skeleton/SkeletonLine';
import * as Theme from '../../../../../components/theme/Theme';

/** Stands where price, title and number will be, of a goods that nothing is known of. */
export const WaitingHead = () => (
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
        <SkeletonLine weights={[24, 30]} style={styles.ends} />
      </View>
    </Skeleton>
  </SkeletonPage>
);

const styles = Theme.createStyle({
  block: { paddingHorizontal: 16, paddingTop: 12, paddingBottom: 10, backgroundColor: Theme.color_background },
  price: { height: 32, justifyContent: 'center' },
  title: { height: 46, marginTop: 6, justifyContent: 'space-evenly' },
  number: { height: 24, marginTop: 6, justifyContent: 'center' },
  ends: { justifyContent: 'space-between' },
});
