import { Skeleton } from '@/components/skeleton/Skeleton';
import { SkeletonLine } from '@/components/skeleton/SkeletonLine';
import * as Theme from '@/components/theme/Theme';
import { WideCard } from './WideCard';

const SUMS = [20, 32, 16, 24];

/** The skeleton of the sums, whose number isn't known yet. */
export const WaitingSums = () => (
  <WideCard style={styles.card}>
    <Skeleton style={styles.sums}>
      {SUMS.map((weight) => (
        <SkeletonLine key={weight} weights={weight} style={styles.row} />
      ))}
    </Skeleton>
  </WideCard>
);

const styles = Theme.createStyle({
  card: { flexGrow: 1, marginBottom: 0 },
  sums: { paddingVertical: 8 },
  row: { height: 30 },
});
