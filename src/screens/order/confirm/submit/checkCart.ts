import { ApiClient } from '../../../../framework/api/ApiClient';
import type { ConfirmGoods } from '../../../../framework/api/records/cart';
import { linesBySite } from '../../../../utils/order/request/OrderDraft';

const idsInCart = async (siteID: string): Promise<number[]> => {
  const { data } = await ApiClient.cart.getCartList({ siteID });
  return data.items.flatMap(({ cartInfos }) => cartInfos.map(({ id }) => id));
};

/** Goods that were ordered on another phone have left the cart: nobody wants them twice. */
export const checkCart = async (lines: readonly ConfirmGoods[]): Promise<void> => {
  const ids = lines.flatMap(({ id }) => id ?? []);
  if (ids.length === 0) return;
  const inCart = new Set((await Promise.all(linesBySite(lines).map(([siteId]) => idsInCart(siteId)))).flat());
  if (!ids.every((id) => inCart.has(id))) throw new Error('部分商品已在别处下单或移出进货车，请返回进货车核对');
};
