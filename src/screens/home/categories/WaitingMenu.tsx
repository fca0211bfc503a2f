import * as Theme from '@/components/theme/Theme';
import { SkeletonLine } from '@/components/skeleton/SkeletonLine';
import { SkeletonRows } from '@/components/skeleton/SkeletonRows';

const HEIGHT = 48;

/** The skeleton of the column of top categories. */
export const WaitingMenu = () => (
  <SkeletonRows height={HEIGHT} style={styles.row}>
    <SkeletonLine weights={56} style={styles.name} />
  </SkeletonRows>
);

const styles = Theme.createStyle({
  row: { height: HEIGHT, justifyContent: 'center' },
  name: { justifyContent: 'center' },
});
