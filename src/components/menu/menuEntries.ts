import { SlideMenuType } from '../../framework/config/enums/pages';
import { tabCount } from '../tabbar/tabCount';
import { menuActions } from './menuActions';
import { menuServices } from './menuServices';

export interface MenuEntry {
  label: string;
  glyph: string;
  getCount?: () => number;
  isNew?: boolean;
  /** Opens a mini program, which iOS doesn't get. */
  isApplet?: boolean;
  act: () => unknown;
}

/** Types without an entry here show nothing. */
export const menuEntries: Partial<Record<SlideMenuType, MenuEntry>> = {
  home: { label: '首页', glyph: '\uE7C0', act: menuActions.actionToHome },
  notification: {
    label: '消息',
    glyph: '\uE7B8',
    getCount: () => tabCount('notification'),
    act: menuActions.actionToNotification,
  },
  scan: { label: '扫一扫', glyph: '\uE7BC', act: menuActions.actionQrcdoeScan },
  shop_cart: { label: '进货车', glyph: '\uE7C1', getCount: () => tabCount('cart'), act: menuActions.actionToShopCart },
  order: {
    label: '订单',
    glyph: '\uE7B9',
    getCount: () => menuServices.getOrderCount('waitDelivery'),
    act: menuActions.actionToOrderList,
  },
  follow: { label: '关注', glyph: '\uE7B7', act: menuActions.actionToFollow },
  history: { label: '足迹', glyph: '\uE7BD', act: menuActions.actionToHistory },
  wallet: { label: '我的钱包', glyph: '\uE7BE', act: menuActions.actionToWallet },
  transaction_record: { label: '交易记录', glyph: '\uE7BB', act: menuActions.actionToRecord },
  find_style_applet: {
    label: '找款小程序',
    glyph: '\uE7D4',
    isNew: true,
    isApplet: true,
    act: menuActions.actionToFindStyleApplet,
  },
  setting: { label: '设置', glyph: '\uE7BA', act: menuActions.actionToSetting },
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
    SlideMenuType.SETTING,
  ],
];
