import { memo } from 'react';
import { View } from 'react-native';
import { Skeleton } from '@/components/skeleton/Skeleton';
import { SkeletonEntry } from '@/components/skeleton/SkeletonEntry';
import * as Theme from '@/components/theme/Theme';

/** The skeleton of the colours and sizes. */
export const WaitingSku = memo(function WaitingSku() {
  return (
    <View style={styles.ground}>
      <View style={styles.box}>
        <Skeleton>
          <SkeletonEntry picture={40} lines={[72, 48]} style={styles.entry} />
        </Skeleton>
      </View>
    </View>
  );
});

const styles = Theme.createStyle({
  ground: { paddingTop: 6, paddingBottom: 12, backgroundColor: Theme.color_background },
  box: {
    height: 70,
    marginHorizontal: 16,
    paddingHorizontal: 12,
    borderWidth: Theme.border_width_md,
    borderRadius: Theme.radius_md,
    borderColor: Theme.color_line,
  },
  entry: { height: 68 },
});
