import { Navigator } from '../../../../framework/navigation/Navigator';
import { Store } from '../../../../framework/store/Store';
import { showSaleAttrMultiSheet } from '../../../../parts/goods/sku/showSaleAttrMultiSheet';
import { goodsDetailKey } from '../../../../utils/item/LoadedGoods';
import { goNextWithAuthed } from '../../../../utils/user/goNextWithAuthed';

/** Colours, sizes and counts, for signed-in users. */
export const openSkuSheet = async (storeKey: string): Promise<void> => {
  try {
    await goNextWithAuthed();
  } catch (error) {
    console.log('登录未完成', error);
    return;
  }
  await Navigator.checkTransition();
  const goods = Store.get(goodsDetailKey(storeKey));
  // The page may be gone by now.
  if (goods) await showSaleAttrMultiSheet({ itemInfo: goods, sku: goods.sku });
};
