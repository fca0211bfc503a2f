import type { GoodsDetail } from '../../../framework/api/records/goods';
import { Navigator } from '../../../framework/navigation/Navigator';
import { ROUTES } from '../../../framework/navigation/routeNames';
import { passLogin } from '../../../utils/user/passLogin';
import type { Contact } from './contactWays';

/** Talks to a stall, about a goods where one is named. */
export const consulShopByIM = async (
  { shop_id: sid, shop_name, is_gold }: Contact,
  goodsInfo?: Partial<GoodsDetail>,
): Promise<void> => {
  if (!(await passLogin())) return;
  await Navigator.checkTransition();
  Navigator.to(ROUTES.ROUTES_IM_CHAT, { shopInfo: { sid, shop_name, is_gold }, goodsInfo });
};
