import tool_goods from '@/components/vosk-img/tool_goods.png';
import tool_my_shop from '@/components/vosk-img/tool_my_shop.png';
import tool_news from '@/components/vosk-img/tool_news.png';
import tool_share_shop from '@/components/vosk-img/tool_share_shop.png';
import tool_stock from '@/components/vosk-img/tool_stock.png';
import tool_taobao from '@/components/vosk-img/tool_taobao.png';
import tool_traffic from '@/components/vosk-img/tool_traffic.png';
import tool_upload_record from '@/components/vosk-img/tool_upload_record.png';
import tool_visitors from '@/components/vosk-img/tool_visitors.png';
import { Navigator } from '@/framework/navigation/Navigator';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { openWithLogin, withLogin } from '@/utils/user/openWithLogin';
import type { Tool } from '../tab/ToolGrid';
import { showOwnCard } from './showOwnCard';

interface ShopFunction extends Omit<Tool, 'count'> {
  /** The user's counter that is shown as a badge. */
  badge?: 'stock_num';
}

const toShopDetail = (): void => {
  const id = Store.get(STATEKEYS.USER_SHOP_INFO)?.sid;
  if (id) Navigator.to('ROUTES_SHOP_DETAIL', { id });
};

/** The tools of a stall's owner. */
export const functions: readonly ShopFunction[] = [
  {
    title: '备货管理',
    icon: tool_stock,
    badge: 'stock_num',
    onPress: openWithLogin('ROUTES_SHOP_STOCK_MANAGE'),
  },
  { title: '商品管理', icon: tool_goods, onPress: openWithLogin('ROUTES_SHOP_GOODS_MANAGE') },
  { title: '访客趋势', icon: tool_visitors, onPress: openWithLogin('ROUTES_USER_SHOP_TREND') },
  { title: '店铺流量', icon: tool_traffic, onPress: openWithLogin('ROUTES_USER_GOODS_TREND') },
  {
    title: '上款记录',
    icon: tool_upload_record,
    onPress: openWithLogin('ROUTES_SHOP_UPLOAD_RECORD'),
  },
  { title: '分销圈', icon: tool_news, onPress: openWithLogin('ROUTES_NEWS_MY_NEWS') },
  { title: '分享店铺', icon: tool_share_shop, onPress: withLogin(showOwnCard) },
  { title: '我的店铺', icon: tool_my_shop, onPress: withLogin(toShopDetail) },
  { title: '同步淘宝设置', icon: tool_taobao, onPress: openWithLogin('ROUTES_USER_SHOP_CONNECT_TAOBAO') },
];
