import type { Advert } from '../../framework/api/records/advert';
import { Navigator } from '../../framework/navigation/Navigator';
import { ROUTES } from '../../framework/navigation/routeNames';

export const targetType = {
  link: '10',
  item: '20',
  shop: '30',
  market: '40',
  daifa: '50',
  user: '60',
  factoryDetail: '80',
} as const;

/** Opens what an advert points at. */
export const onAdPress = ({ target_type, goods_id, shop_id, site_id, spm, link, title }: Advert): void => {
  switch (String(target_type)) {
    case targetType.user:
      void Navigator.backToTab(ROUTES.ROUTES_TAB_USER);
      break;
    case targetType.market:
      void Navigator.backToTab(ROUTES.ROUTES_TAB_MARKET);
      break;
    case targetType.item:
      Navigator.to(ROUTES.ROUTES_ITEM_DETAIL, { id: goods_id, spm });
      break;
    case targetType.shop:
      Navigator.to(ROUTES.ROUTES_SHOP_DETAIL, { id: shop_id, spm, zdid: site_id });
      break;
    case targetType.link:
      if (link) Navigator.to(ROUTES.ROUTES_VOSK_WEBVIEW, { url: link, title: title || undefined });
      break;
    default:
  }
};
