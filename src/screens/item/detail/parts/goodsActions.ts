import { Navigator } from '../../../../framework/navigation/Navigator';
import { ROUTES } from '../../../../framework/navigation/routeNames';
import type { Move } from '../../../../framework/navigation/ScreenParams';
import { Store } from '../../../../framework/store/Store';
import { goodsDetailKey, type LoadedGoods } from '../../../../utils/item/LoadedGoods';
import { openUploadSheet } from '../../../../parts/goods/card/cardSheets';
import { passLogin } from '../../../../utils/user/passLogin';

/** The record of one open goods page as it is now: a block may have been drawn with an earlier one. */
export const goodsOf = (storeKey: string): Partial<LoadedGoods> => Store.get(goodsDetailKey(storeKey)) ?? {};

/** Passes the goods on; before they are loaded it does nothing. */
export const openSharePanel = async (storeKey: string, stopVideo?: () => void): Promise<void> => {
  const goodsInfo = goodsOf(storeKey);
  if (!goodsInfo.gid) return;
  stopVideo?.();
  const { shareGoods } = await import('../../../../parts/share/goods/shareGoods');
  await shareGoods(goodsInfo);
};

/** Talks to the stall about the goods. */
export const contactStall = async (storeKey: string): Promise<void> => {
  const goodsInfo = goodsOf(storeKey);
  if (!goodsInfo.shopInfo) return;
  const { shop_id: sid, shop_name, is_gold } = goodsInfo.shopInfo;
  await openSignedIn(ROUTES.ROUTES_IM_CHAT, { shopInfo: { sid, shop_name, is_gold }, goodsInfo });
};

/** Puts the goods into the buyer's own shops. */
export const uploadGoods = async (storeKey: string): Promise<void> => {
  const goods = goodsOf(storeKey);
  if (goods.gid) await openUploadSheet(goods as LoadedGoods);
};

const openSignedIn = async (...move: Move): Promise<void> => {
  if (!(await passLogin())) return;
  await Navigator.checkTransition();
  Navigator.to(...move);
};

/** The stall's own page. */
export const openStall = (id?: number, channel?: number | string, stopVideo?: () => void): void => {
  if (!id) return;
  stopVideo?.();
  Navigator.to(ROUTES.ROUTES_SHOP_DETAIL, { id, channel });
};
