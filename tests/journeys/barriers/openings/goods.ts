import { apiMap } from '@/framework/api/apiMap';
import type { itemRoutes } from '@/screens/item/routes';
import type { searchRoutes } from '@/screens/search/routes';
import type { shareRoutes } from '@/screens/share/routes';
import type { uploadRoutes } from '@/screens/upload/routes';
import { GOODS, STALL, type AreaOpenings, type Finder } from './AreaOpenings';

type Areas = typeof itemRoutes & typeof searchRoutes & typeof shareRoutes & typeof uploadRoutes;

/** What shows, finds, shares and uploads goods. */
export const goodsOpenings = async ({ ask }: Finder): Promise<AreaOpenings<keyof Areas>> => {
  const goods = await ask(apiMap.item.getItemDetail, { goodsID: String(GOODS) });
  return {
    ROUTES_USER_UPLOAD_RESULT: { keyword: '大衣' },
    ROUTES_ITEM_DETAIL: { id: GOODS },
    ROUTES_ITEM_SHARE_MULTI: { goodsInfo: goods },
    ROUTES_ITEM_SHARE_VIEWSHOT: { goodsInfo: goods },
    ROUTES_ITEM_SHARE_IMGS_SELECT: { goodsInfo: goods, chosen: [] },
    ROUTES_ITEM_SEARCH_TITLE: { item: goods },
    ROUTES_ITEM_SNAPSHOT: {
      itemId: GOODS,
      itemTitle: goods.item_title,
      itemPrice: goods.item_price,
      itemImg: goods.item_pic_url,
      itemNo: goods.item_no,
      color: '黑色',
      size: 'M',
      count: 2,
      shopId: STALL,
      shopName: '茉禾',
    },
    ROUTES_SEARCH_RESULT: { type: 'goods', keyword: '大衣' },
    ROUTES_SEARCH_STU_RESULT: { type: 'all', img_url: goods.item_pic_url },
    ROUTES_SEARCH_STU_RESULT_ALT: { type: 'all', img_url: goods.item_pic_url },
  };
};
