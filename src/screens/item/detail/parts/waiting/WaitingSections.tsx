import { memo } from 'react';
import { View } from 'react-native';
import { Skeleton, SkeletonPage } from '@/components/skeleton/Skeleton';
import { SkeletonEntry } from '@/components/skeleton/SkeletonEntry';
import * as Theme from '@/components/theme/Theme';
import { MEDIA_HEIGHT } from '@/screens/item/detail/media/mediaHeight';
import { WaitingSku } from './WaitingSku';

/** The skeleton of everything below the title. */
export const WaitingSections = memo(function WaitingSections() {
  return (
    <SkeletonPage style={styles.page}>
      <WaitingSku />
      <View style={styles.section}>
        <Skeleton>
          <SkeletonEntry picture={44} lines={[40, 64]} style={styles.stall} />
        </Skeleton>
      </View>
      <View style={styles.section}>
        <Skeleton>
          <SkeletonEntry lines={[72]} style={styles.services} />
        </Skeleton>
      </View>
      <View style={[styles.section, styles.description]} />
    </SkeletonPage>
  );
});

const styles = Theme.createStyle({
  // Makes the page slightly higher than the screen, because a short page loads the description at once.
  page: { minHeight: Theme.SCREEN_HEIGHT - MEDIA_HEIGHT - 100 },
  section: { marginTop: 8, paddingHorizontal: 16, backgroundColor: Theme.color_background },
  stall: { height: 72 },
  services: { height: 48 },
  description: { flex: 1 },
});
