import type { PromoteItem } from '@/framework/api/records/advert';
import { Navigator } from '@/framework/navigation/Navigator';
import { goToCartPage } from '@/utils/cart/goToCartPage';
import { openPage } from '@/utils/links/openPage';

/** Opens the target of an advert between the goods; does nothing without one. */
export const openPromote = ({ target_type, link, gid, goods_id, shop_id, spm }: PromoteItem): void => {
  const goods = gid || goods_id;
  switch (Number(target_type)) {
    case 10:
    case 70:
      if (link) openPage(link);
      break;
    case 20:
      if (goods) Navigator.to('ROUTES_ITEM_DETAIL', { id: goods, spm });
      break;
    case 30:
      if (shop_id) Navigator.to('ROUTES_SHOP_DETAIL', { id: shop_id, spm });
      break;
    case 50:
      void goToCartPage();
      break;
    case 60:
      void Navigator.backToTab('User');
      break;
    default:
  }
};
