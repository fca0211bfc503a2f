import { Skeleton, SkeletonPage } from '../../../../components/skeleton/Skeleton';
import { SkeletonLine } from '../../../../components/skeleton/SkeletonLine';
import * as Theme from '../../../../components/theme/Theme';
import { WideCard } from './WideCard';

const SUMS = [20, 32, 16, 24];

/** Stands where the sums and all below them will be: how many there are isn't known before. */
export const WaitingSums = () => (
  <SkeletonPage style={styles.page}>
    <WideCard style={styles.card}>
      <Skeleton style={styles.sums}>
        {SUMS.map((weight) => (
          <SkeletonLine key={weight} weights={weight} style={styles.row} />
        ))}
      </Skeleton>
    </WideCard>
  </SkeletonPage>
);

const styles = Theme.createStyle({
  page: { flexGrow: 1 },
  card: { flexGrow: 1, marginBottom: 0 },
  sums: { paddingVertical: 8 },
  row: { height: 30 },
});
