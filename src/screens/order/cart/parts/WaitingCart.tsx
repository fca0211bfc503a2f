import { View } from 'react-native';
import { SkeletonEntry } from '@/components/skeleton/SkeletonEntry';
import { SkeletonLine } from '@/components/skeleton/SkeletonLine';
import { SkeletonRows } from '@/components/skeleton/SkeletonRows';
import * as Theme from '@/components/theme/Theme';
import { WaitingPage } from '@/screens/order/detail/WaitingPage';

const HEAD = 62;
const ROW = 112;
const HEIGHT = 8 + HEAD + 2 * ROW;

/** Stands where the cart will be: stalls with two lines each, between the notice and the sum. */
export const WaitingCart = () => (
  <WaitingPage foot={48}>
    <View style={styles.notice} />
    <SkeletonRows height={HEIGHT} style={styles.stall}>
      <>
        <SkeletonLine weights={64} style={styles.head} />
        <SkeletonEntry picture={PICTURE} style={styles.line} />
        <SkeletonEntry picture={PICTURE} style={styles.line} />
      </>
    </SkeletonRows>
  </WaitingPage>
);

const PICTURE = Theme.halfIfEnlarged(96);

const styles = Theme.createStyle({
  notice: { height: 44, backgroundColor: Theme.color_tip_bg },
  stall: {
    height: HEIGHT - 8,
    marginTop: 8,
    paddingLeft: 44,
    paddingRight: 16,
    backgroundColor: Theme.color_background,
  },
  head: { height: HEAD, paddingBottom: 18 },
  line: { height: ROW },
});
