import { Toast } from '@/components/overlay/Toast';
import { Store } from '@/framework/store/Store';
import { delayPromise } from '@/utils/common/delayPromise';
import { loadModule } from '@/utils/common/loadModule';
import { withLoadingToast } from '@/utils/common/withLoadingToast';
import { goodsDetailKey, type LoadedGoods } from '@/utils/item/LoadedGoods';
import { pageHistory } from '@/utils/item/pageHistory';
import { openUploadSheet } from '@/parts/goods/card/cardSheets';
import { showShopContactCard } from '@/parts/shop/contact/showShopContactCard';
import { openShop, type StallPreview } from '@/parts/shop/openShop';
import { waitForGoods } from './waitForGoods';

const FAILED = '获取宝贝数据失败';

/** The record of one open goods page as it is now: a block may have been drawn with an earlier one. */
export const goodsOf = (storeKey: string): Partial<LoadedGoods> => Store.get(goodsDetailKey(storeKey)) ?? {};

/** Opens the share panel; does nothing before the goods are loaded. */
export const openSharePanel = async (storeKey: string, stopVideo?: () => void): Promise<void> => {
  const goodsInfo = goodsOf(storeKey);
  if (!goodsInfo.gid) return;
  stopVideo?.();
  const share = await loadModule(() => import('@/parts/share/goods/shareGoods'));
  await share?.shareGoods(goodsInfo);
};

/** Milliseconds. */
const MAX_WAIT = 10_000;

/** Waits for a part that isn't loaded yet when its button is pressed. Undefined if it can't be loaded. */
const waitForPart = async (storeKey: string, part: 'gid' | 'shopInfo'): Promise<LoadedGoods | undefined> => {
  const isPageClosed = (): boolean => !pageHistory.routes.includes(storeKey);
  let goods = goodsOf(storeKey) as LoadedGoods;
  if (goods[part]) return goods;
  const isLoaded = await withLoadingToast(async () => {
    const isEnough = (current?: LoadedGoods): boolean => Boolean(current?.[part]) || isPageClosed();
    goods = (await waitForGoods(storeKey, isEnough, delayPromise(MAX_WAIT))) ?? goods;
    if (!goods[part] && !isPageClosed()) throw new Error(FAILED);
  }, FAILED);
  return isLoaded && !isPageClosed() ? goods : undefined;
};

/** Goods may still be shown although their stall has left. */
const waitForStall = async (storeKey: string): Promise<LoadedGoods | undefined> => {
  const goods = await waitForPart(storeKey, 'shopInfo');
  if (!goods || goods.shopInfo.shop_id) return goods;
  Toast.info('店铺不存在');
  return undefined;
};

/** Asks the stall about the goods. */
export const contactStall = async (storeKey: string): Promise<void> => {
  const goodsInfo = await waitForStall(storeKey);
  if (goodsInfo) await showShopContactCard({ shopInfo: goodsInfo.shopInfo, goodsInfo });
};

/** Puts the goods into the buyer's own shops. */
export const uploadGoods = async (storeKey: string): Promise<void> => {
  const goods = await waitForPart(storeKey, 'gid');
  if (goods) await openUploadSheet(goods);
};

/** Opens the stall from the bottom bar, which can be pressed before the goods are loaded. */
export const enterStall = async (
  storeKey: string,
  channel?: number | string,
  stopVideo?: () => void,
): Promise<void> => {
  const goods = await waitForStall(storeKey);
  openStall(goods?.shopInfo, channel, stopVideo);
};

/** The stall's own page. */
export const openStall = (stall?: StallPreview, channel?: number | string, stopVideo?: () => void): void => {
  if (!stall?.shop_id) return;
  stopVideo?.();
  openShop(stall, { id: stall.shop_id, channel });
};
