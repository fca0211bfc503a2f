import { SkeletonBlock, SkeletonPage } from '@/components/skeleton/Skeleton';
import { SkeletonEntry } from '@/components/skeleton/SkeletonEntry';
import { SkeletonLine } from '@/components/skeleton/SkeletonLine';
import { SkeletonRows } from '@/components/skeleton/SkeletonRows';
import * as Theme from '@/components/theme/Theme';

const HEIGHT = 287;

/** The skeleton of a list of orders. */
export const WaitingOrders = ({ hasPackages = true }: { hasPackages?: boolean }) => (
  <SkeletonPage>
    <SkeletonRows height={HEIGHT} style={[styles.card, !hasPackages && styles.lowCard]}>
      <>
        <SkeletonLine weights={72} style={styles.head} />
        {hasPackages && <SkeletonLine weights={18} style={styles.package} />}
        <SkeletonEntry picture={Theme.halfIfEnlarged(88)} style={styles.goods} />
        <SkeletonBlock style={styles.sum} />
        <SkeletonBlock style={styles.buttons} />
      </>
    </SkeletonRows>
  </SkeletonPage>
);

const styles = Theme.createStyle({
  card: { height: HEIGHT - 8, marginTop: 8, paddingHorizontal: 16, backgroundColor: Theme.color_background },
  lowCard: { height: HEIGHT - 46 },
  head: { ...Theme.borderStyle.border_bottom_shallow, height: 44 },
  package: { height: 38, paddingTop: 8 },
  goods: { paddingVertical: 6 },
  sum: { alignSelf: 'flex-end', width: 128, height: 16, marginTop: 16 },
  buttons: { alignSelf: 'flex-end', width: 176, maxWidth: '100%', height: 28, marginTop: 26, borderRadius: 4 },
});
