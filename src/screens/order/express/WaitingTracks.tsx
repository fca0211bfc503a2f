import { WaitingCard } from '../detail/WaitingCard';

/** Stands where it will be told where a package has been. */
export const WaitingTracks = () => <WaitingCard entries={6} lines={[92, 64, 36]} />;
