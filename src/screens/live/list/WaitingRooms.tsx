import { SkeletonBlock, SkeletonPage } from '@/components/skeleton/Skeleton';
import { SkeletonRows } from '@/components/skeleton/SkeletonRows';
import * as Theme from '@/components/theme/Theme';
import { roomCard } from './listSizes';

/** The skeleton of the live rooms. */
export const WaitingRooms = () => (
  <SkeletonPage>
    <SkeletonRows height={roomCard.height + roomCard.marginBottom} style={styles.card}>
      <SkeletonBlock style={styles.cover} />
    </SkeletonRows>
  </SkeletonPage>
);

const styles = Theme.createStyle({
  /** Where the page's ground is dark, the shapes need a light one. */
  card: { ...roomCard, backgroundColor: Theme.color_background },
  cover: { width: '100%', height: roomCard.height, borderRadius: 12 },
});
