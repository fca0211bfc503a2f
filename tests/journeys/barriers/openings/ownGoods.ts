import { apiMap } from '@/framework/api/apiMap';
import { defined, type AreaOpenings, type Finder } from './AreaOpenings';

export type OwnGoodsEditor = 'ROUTES_SHOP_STOCKS_MODIFY' | 'ROUTES_SHOP_PRICE_MODIFY' | 'ROUTES_SHOP_SET_PRICE';

/** What a stall's owner changes of the stall's own goods. */
export const ownGoodsOpenings = async ({ ask }: Finder): Promise<AreaOpenings<OwnGoodsEditor>> => {
  const [stall] = await ask(apiMap.seller.shopList);
  const page = { itemStatus: [1], page: 1, pageSize: 1 };
  const { items } = await ask(apiMap.item.getEsShopGoodsList, { ...page, shopId: defined(stall).sid });
  const { gid, gid_unique: gidUnique, item_pic_url, item_title: title } = defined(items[0]);
  const skus = defined((await ask(apiMap.item.getItemSkuV2, { gidUnique })).items[0]).sku;
  const goods = { gid, gidUnique, item_pic_url, title };
  return {
    ROUTES_SHOP_STOCKS_MODIFY: goods,
    ROUTES_SHOP_PRICE_MODIFY: goods,
    ROUTES_SHOP_SET_PRICE: { type: 'single', gid, sku: defined(skus[0]), item_pic_url },
  };
};
