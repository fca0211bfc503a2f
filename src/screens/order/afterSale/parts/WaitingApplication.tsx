import { View } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import { WaitingCard } from '@/screens/order/detail/WaitingCard';
import { WaitingPage } from '@/screens/order/detail/WaitingPage';

interface Props {
  kind: 'refund' | 'return';
  /** For an application that exists, with its status banner. */
  hasState?: boolean;
  /** How many rows of goods it will show. */
  goods?: number;
}

/** The skeleton of a refund or return. */
export const WaitingApplication = ({ kind, hasState, goods = 1 }: Props) => (
  <WaitingPage state={hasState ? 98 : undefined} foot={48 + Theme.IPHONE_X_LANDSCOPE}>
    {kind === 'return' && (
      <>
        <View style={[styles.tip, hasState && styles.gap]} />
        <WaitingCard entries={1} lines={[24, 96, 40]} style={styles.gap} />
      </>
    )}
    <WaitingCard
      hasTitle
      entries={goods}
      picture={Theme.halfIfEnlarged(88)}
      rows={kind === 'return' ? [36, 30] : [36]}
      style={kind === 'refund' && styles.gap}
    />
    <WaitingCard hasTitle rows={[24, 24]} />
  </WaitingPage>
);

const styles = Theme.createStyle({
  gap: { marginTop: 8 },
  tip: { height: 52, backgroundColor: Theme.color_tip_bg },
});
