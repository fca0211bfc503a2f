import { EStuType } from '@/framework/config/enums/goods';
import { Navigator } from '@/framework/navigation/Navigator';
import { checkIsSupportSearchImage } from '@/utils/item/checkIsSupportSearchImage';
import type { LoadedGoods } from '@/utils/item/LoadedGoods';

const TOP_LEVEL = 4;

/** How other stalls' offers of a goods are found: by its title for the top flagship stalls, else by its picture. */
export const sameGoodsSearchKind = ({ shopInfo }: Partial<LoadedGoods>): 'image' | 'title' | undefined => {
  if (shopInfo?.is_flagship && Number(shopInfo.vip_level) === TOP_LEVEL) return 'title';
  return checkIsSupportSearchImage({ sid: shopInfo?.shop_id, zdid: shopInfo?.zdid }).support ? 'image' : undefined;
};

export const searchByTitle = (goods: Partial<LoadedGoods>): void => {
  const { zdid, item_no, item_title, item_price, item_price_pifa, item_pic_url } = goods;
  if (!item_title) return;
  Navigator.to('ROUTES_ITEM_SEARCH_TITLE', {
    item: { zdid, item_no, item_title, item_price, item_price_pifa, item_pic_url },
  });
};

export const searchByImage = ({ gid, item_pic_url }: Partial<LoadedGoods>): void => {
  if (gid && item_pic_url) Navigator.to('ROUTES_SEARCH_STU_RESULT', { type: EStuType.all, gid, img_url: item_pic_url });
};
