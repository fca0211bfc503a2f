import * as Theme from '@/components/theme/Theme';
import { WaitingCard } from '../detail/WaitingCard';
import { WaitingPage } from '../detail/WaitingPage';
import { WaitingTracking } from './WaitingTracking';

/** The skeleton of a package with its tracking. */
export const WaitingParcel = () => (
  <WaitingPage>
    <WaitingCard entries={1} picture={Theme.halfIfEnlarged(80)} lines={[36, 80, 48]} style={styles.head} />
    <WaitingTracking />
  </WaitingPage>
);

const styles = Theme.createStyle({ head: { marginTop: 8 } });
