/** The sender on a parcel: one of the buyer's own, or the dropship team. */
export interface SenderDetail {
  id?: string;
  name: string;
  mobile: string;
  address?: string;
  selfPickupLocation?: string;
  selfPickupLocUrl?: string;
}
