import type { ShopDetail } from '@/utils/shop/ShopDetail';

/** A stall's location within its city. */
export const locationInCity = ({ market_name, floor_name, dangkou_no }: ShopDetail): string =>
  [market_name, floor_name, dangkou_no].filter(Boolean).join(' ');
