import { WaitingCard } from '../detail/WaitingCard';

/** The skeleton of the tracking. */
export const WaitingTracking = () => <WaitingCard entries={6} lines={[92, 64, 36]} />;
