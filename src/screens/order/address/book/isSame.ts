import type { Address } from '@/framework/api/records/address';

/** The platform may tidy up what people type. */
const isSameText = (one?: string | null, other?: string | null): boolean => (one ?? '').trim() === (other ?? '').trim();

export const isSame = (one: Partial<Address>, other: Partial<Address>): boolean =>
  isSameText(one.name, other.name) &&
  isSameText(one.mobile, other.mobile) &&
  (one.districtID || '0') === (other.districtID || '0') &&
  isSameText(one.address, other.address);
