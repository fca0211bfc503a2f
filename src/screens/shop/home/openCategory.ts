import { Navigator } from '@/framework/navigation/Navigator';
import type { CategoryChoice } from './fetchStallCategories';

interface StallParams {
  id: number;
  channel?: number | string;
}

/** Opens the goods of one of the stall's categories. */
export const openCategory = (
  { id, channel }: StallParams,
  { isVoskCategory, cid, name: categoryName }: CategoryChoice,
): void => Navigator.to('ROUTES_SEARCH_RESULT_SHOP', { id, channel, isVoskCategory, cid, categoryName });
