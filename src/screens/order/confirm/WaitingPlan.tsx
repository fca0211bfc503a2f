import { View } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import { WaitingCard } from '../detail/WaitingCard';
import { WaitingPage } from '../detail/WaitingPage';

const CHOICES = [24, 30, 22, 28, 24, 26, 20, 24];

/** Grey shapes in place of the order while it loads. */
export const WaitingPlan = () => (
  <WaitingPage foot={102 + Theme.IPHONE_X_LANDSCOPE}>
    <View style={styles.gap} />
    <WaitingCard hasTitle isRound entries={1} picture={32} lines={[52, 88, 40]} style={styles.receiver} />
    <WaitingCard hasTitle entries={1} picture={Theme.halfIfEnlarged(96)} lines={[30, 100, 100, 100]} rows={CHOICES} />
  </WaitingPage>
);

const styles = Theme.createStyle({ gap: { height: 8 }, receiver: { minHeight: 135 } });
