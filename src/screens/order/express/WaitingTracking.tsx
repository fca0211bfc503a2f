import { WaitingCard } from '../detail/WaitingCard';

/** Grey shapes in place of the tracking. */
export const WaitingTracking = () => <WaitingCard entries={6} lines={[92, 64, 36]} />;
