import { ApiClient } from '@/framework/api/ApiClient';
import type { CartLine } from '@/framework/api/records/cart';
import { toldRows } from '@/utils/pending/toldRows';

/** As the platform has them now. */
export const linesInCart = async (zdid: number): Promise<CartLine[]> => {
  const { data } = await ApiClient.cart.getCartList({ siteID: zdid });
  return toldRows(data.items).flatMap(({ cartInfos }) => cartInfos);
};
