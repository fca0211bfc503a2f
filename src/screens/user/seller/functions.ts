import type { ImageSourcePropType } from 'react-native';
import tool_goods from '../../../components/vosk-img/tool_goods.png';
import tool_my_shop from '../../../components/vosk-img/tool_my_shop.png';
import tool_news from '../../../components/vosk-img/tool_news.png';
import tool_share_shop from '../../../components/vosk-img/tool_share_shop.png';
import tool_stock from '../../../components/vosk-img/tool_stock.png';
import tool_upload_record from '../../../components/vosk-img/tool_upload_record.png';
import tool_visitors from '../../../components/vosk-img/tool_visitors.png';
import { Navigator } from '../../../framework/navigation/Navigator';
import { Store } from '../../../framework/store/Store';
import { STATEKEYS } from '../../../framework/store/stateKeys';
import { showOwnCard } from './showOwnCard';

interface ShopFunction {
  type: string;
  title: string;
  icon: ImageSourcePropType;
  /** The user's count that waits for this. */
  badge?: 'stock_num';
  open: () => unknown;
}

const toShopDetail = (): void => {
  const id = Store.get(STATEKEYS.USER_SHOP_INFO)?.sid;
  if (id) Navigator.to('ROUTES_SHOP_DETAIL', { id });
};

/** Everything a stall's owner has to do. */
export const functions: readonly ShopFunction[] = [
  {
    type: 'stockManage',
    title: '备货管理',
    icon: tool_stock,
    badge: 'stock_num',
    open: () => Navigator.to('ROUTES_SHOP_STOCK_MANAGE'),
  },
  { type: 'goodsManage', title: '商品管理', icon: tool_goods, open: () => Navigator.to('ROUTES_SHOP_GOODS_MANAGE') },
  { type: 'traffic', title: '访客趋势', icon: tool_visitors, open: () => Navigator.to('ROUTES_USER_SHOP_TREND') },
  {
    type: 'shopUpload',
    title: '上款记录',
    icon: tool_upload_record,
    open: () => Navigator.to('ROUTES_SHOP_UPLOAD_RECORD'),
  },
  { type: 'news', title: '分销圈', icon: tool_news, open: () => Navigator.to('ROUTES_NEWS_MY_NEWS') },
  { type: 'qrCode', title: '分享店铺', icon: tool_share_shop, open: showOwnCard },
  { type: 'myShop', title: '我的店铺', icon: tool_my_shop, open: toShopDetail },
];
