import { Navigator } from '../../../../framework/navigation/Navigator';
import { ROUTES } from '../../../../framework/navigation/routeNames';
import { Store } from '../../../../framework/store/Store';
import { goodsDetailKey, type LoadedGoods } from '../../../../utils/item/LoadedGoods';
import { openUploadSheet } from '../../../../parts/goods/card/cardSheets';
import { showShopContactCard } from '../../../../parts/shop/contact/showShopContactCard';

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

/** Asks the stall about the goods. */
export const contactStall = async (storeKey: string): Promise<void> => {
  const goodsInfo = goodsOf(storeKey);
  if (!goodsInfo.shopInfo) return;
  await showShopContactCard({ shopInfo: goodsInfo.shopInfo, goodsInfo });
};

/** Puts the goods into the buyer's own shops. */
export const uploadGoods = async (storeKey: string): Promise<void> => {
  const goods = goodsOf(storeKey);
  if (goods.gid) await openUploadSheet(goods as LoadedGoods);
};

/** The stall's own page. */
export const openStall = (id?: number, channel?: number | string, stopVideo?: () => void): void => {
  if (!id) return;
  stopVideo?.();
  Navigator.to(ROUTES.ROUTES_SHOP_DETAIL, { id, channel });
};
