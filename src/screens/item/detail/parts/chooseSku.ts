import { Navigator } from '../../../../framework/navigation/Navigator';
import { Store } from '../../../../framework/store/Store';
import { showSaleAttrMultiSheet } from '../../../../parts/goods/sku/showSaleAttrMultiSheet';
import { goodsDetailKey, type LoadedGoods } from '../../../../utils/item/LoadedGoods';
import { pageHistory } from '../../../../utils/item/pageHistory';
import { passLogin } from '../../../../utils/user/passLogin';

/** Colours and sizes are there, and whether the goods can be ordered. */
const isComplete = (goods?: LoadedGoods): boolean => Boolean(goods?.sku) && goods?.is_pre_sale !== undefined;

/** The goods of a page as soon as they are complete. Fails when `loading` ends without goods. */
const whenLoaded = async (storeKey: string, loading?: Promise<void>): Promise<LoadedGoods> => {
  const read = (): LoadedGoods | undefined => Store.get(goodsDetailKey(storeKey));
  if (!isComplete(read())) {
    let stop = (): void => undefined;
    const arrival = new Promise<void>((resolve) => {
      stop = Store.subscribe(() => isComplete(read()) && resolve());
    });
    await Promise.race([arrival, loading]);
    stop();
  }
  const goods = read();
  if (!goods) throw new Error('获取宝贝数据失败');
  return goods;
};

/** Colours, sizes and counts, for signed-in users. On a bad network they press before the page has loaded its goods. */
export const chooseSku = async (storeKey: string, loading?: Promise<void>): Promise<void> => {
  if (!(await passLogin())) return;
  await Navigator.checkTransition();
  const isGone = !pageHistory.routes.includes(storeKey);
  if (isGone) return;
  const goods = whenLoaded(storeKey, loading);
  await showSaleAttrMultiSheet({ itemInfo: goods, sku: goods.then(({ sku }) => sku) });
};
