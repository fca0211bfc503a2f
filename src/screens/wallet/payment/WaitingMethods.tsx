import { Text, View } from 'react-native';
import { Skeleton, SkeletonPage } from '@/components/skeleton/Skeleton';
import { SkeletonEntry } from '@/components/skeleton/SkeletonEntry';
import * as Theme from '@/components/theme/Theme';
import { walletStyles } from '../walletStyles';

/** The skeleton of the payment methods. */
export const WaitingMethods = () => (
  <SkeletonPage>
    <Text style={walletStyles.caption}>支付方式</Text>
    <View style={walletStyles.card}>
      <Skeleton>
        <SkeletonEntry picture={20} lines={[56]} style={styles.row} />
        <SkeletonEntry picture={20} lines={[32]} style={styles.row} />
      </Skeleton>
    </View>
  </SkeletonPage>
);

const styles = Theme.createStyle({ row: { height: 56 } });
