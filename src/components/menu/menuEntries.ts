import { SlideMenuType } from '@/framework/config/enums/pages';
import { tabCount } from '../tabbar/tabCount';
import { menuActions } from './menuActions';
import { menuServices } from './menuServices';
import { GLYPHS } from '../icon/GLYPHS';

export interface MenuEntry {
  label: string;
  glyph: string;
  getCount?: () => number;
  isNew?: boolean;
  /** Opens a mini program; not shown on iOS. */
  isApplet?: boolean;
  action: () => unknown;
}

/** Types without an entry here aren't shown. */
export const menuEntries: Partial<Record<SlideMenuType, MenuEntry>> = {
  home: { label: '首页', glyph: GLYPHS.menuHome, action: menuActions.actionToHome },
  notification: {
    label: '消息',
    glyph: GLYPHS.menuMessages,
    getCount: () => tabCount('notification'),
    action: menuActions.actionToNotification,
  },
  scan: { label: '扫一扫', glyph: GLYPHS.scan, action: menuActions.actionQrcdoeScan },
  shop_cart: {
    label: '进货车',
    glyph: GLYPHS.menuCart,
    getCount: () => tabCount('cart'),
    action: menuActions.actionToShopCart,
  },
  order: {
    label: '订单',
    glyph: GLYPHS.menuOrders,
    getCount: () => menuServices.getOrderCount('waitDelivery'),
    action: menuActions.actionToOrderList,
  },
  follow: { label: '关注', glyph: GLYPHS.menuFollows, action: menuActions.actionToFollow },
  history: { label: '足迹', glyph: GLYPHS.menuHistory, action: menuActions.actionToHistory },
  wallet: { label: '我的钱包', glyph: GLYPHS.menuWallet, action: menuActions.actionToWallet },
  transaction_record: { label: '交易记录', glyph: GLYPHS.menuRecords, action: menuActions.actionToRecord },
  find_style_applet: {
    label: '找款小程序',
    glyph: GLYPHS.menuFindStyle,
    isNew: true,
    isApplet: true,
    action: menuActions.actionToFindStyleApplet,
  },
  customer_service: {
    label: '联系客服',
    glyph: GLYPHS.customerService,
    action: menuActions.actionToCustomerService,
  },
  setting: { label: '设置', glyph: GLYPHS.menuSettings, action: menuActions.actionToSetting },
};

export const menuGroups: readonly (readonly SlideMenuType[])[] = [
  [SlideMenuType.HOME, SlideMenuType.NOTIFICATION, SlideMenuType.SCAN],
  [SlideMenuType.SHOP_CART, SlideMenuType.ORDER, SlideMenuType.FOLLOW, SlideMenuType.HISTORY],
  [
    SlideMenuType.WALLET,
    SlideMenuType.TRANSACATION_RECORD,
    SlideMenuType.GUIDE,
    SlideMenuType.FIND_STYLE_APPLET,
    SlideMenuType.BUYER_SHOW_APPLET,
    SlideMenuType.CUSTOMER_SERVICE,
    SlideMenuType.SETTING,
  ],
];
