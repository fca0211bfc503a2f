import { regionPathTo } from '@/framework/config/regionTable';
import type { Order } from './Order';

/** A district as orders store it, with the regions that contain it. */
export const orderPlace = (
  district: string | undefined,
): Partial<Pick<Order, 'province' | 'city' | 'district' | 'provinceCityDistrict'>> => {
  const way = regionPathTo(String(district ?? ''));
  const [province, city] = way;
  if (!province || !city || !district) return {};
  const provinceCityDistrict = way.map(({ name }) => name).join(' ');
  return { province: province.id, city: city.id, district: String(district), provinceCityDistrict };
};
