import { ListEditItem } from '@/components/list/ListEditItem';
import * as Theme from '@/components/theme/Theme';
import { InsetCard } from '@/screens/order/detail/InsetCard';

/** Opens the bill of a completed refund or return. */
export const BillRow = ({ onPress }: { onPress: () => unknown }) => (
  <InsetCard>
    <ListEditItem title="退款情况" arrow hiddenBorder onPress={onPress} listStyle={styles.row} />
  </InsetCard>
);

const styles = Theme.createStyle({ row: { width: '100%', paddingHorizontal: 0 } });
