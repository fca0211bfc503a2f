import type { Receiver } from '@/framework/api/records/address';

/** The default address first, then the one for this order only. */
export const sortReceivers = (addresses: readonly Receiver[], temp?: Receiver): Receiver[] => [
  ...addresses.filter(({ isDefault }) => isDefault),
  ...(temp ? [temp] : []),
  ...addresses.filter(({ isDefault }) => !isDefault),
];
