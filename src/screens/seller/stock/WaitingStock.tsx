import { SkeletonPage } from '@/components/skeleton/Skeleton';
import { SkeletonEntry } from '@/components/skeleton/SkeletonEntry';
import { SkeletonLine } from '@/components/skeleton/SkeletonLine';
import { SkeletonRows } from '@/components/skeleton/SkeletonRows';
import * as Theme from '@/components/theme/Theme';

const GOODS = 80;
const LINE = 48;
const HEIGHT = GOODS + 2 * LINE;

/** The skeleton of the first goods, each with two colours and sizes. */
export const WaitingStock = () => (
  <SkeletonPage>
    <SkeletonRows height={HEIGHT + 8} style={styles.card}>
      <>
        <SkeletonEntry picture={Theme.halfIfEnlarged(56)} lines={[80, 48]} style={styles.goods} />
        <SkeletonLine weights={100} style={styles.line} />
        <SkeletonLine weights={100} style={styles.line} />
      </>
    </SkeletonRows>
  </SkeletonPage>
);

const styles = Theme.createStyle({
  card: { height: HEIGHT, marginBottom: 8, paddingHorizontal: 16, backgroundColor: Theme.color_background },
  goods: { height: GOODS },
  line: { height: LINE },
});
