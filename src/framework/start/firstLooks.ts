import type { ColorValue, ImageSourcePropType } from 'react-native';
import * as Theme from '../../components/theme/Theme';
import bg_live from '../../components/vosk-img/bg_live.png';
import flagship_banner from '../../components/vosk-img/flagship_banner.png';
import rank_banner from '../../components/vosk-img/rank_banner.png';
import supply_chain_top from '../../components/vosk-img/supply_chain_top.png';
import type { RouteName } from '../navigation/routeNames';

/** How a page begins while its code is on its way. */
export interface FirstLook {
  /** Without it the page is grey. */
  ground?: ColorValue;
  /** Without it the header is white. */
  head?: ColorValue;
  /** What the head's colour covers from the top of the screen; without it the header alone. */
  headHeight?: number;
  /** Lies on the head. */
  picture?: ImageSourcePropType;
  title?: string;
  /** Of the way back; without it white on a head with a colour. */
  signs?: ColorValue;
}

const HEADER = 44 + Theme.TOP_OFFSET;
const ofWidth = (height: number): number => Math.round((height * Theme.SCREEN_WIDTH) / 375);

const black: FirstLook = { ground: '#000', head: '#000' };

/** Pages with colours of their own. The others are grey, or say in their area's routes that they are white. */
export const firstLooks: { readonly [Name in RouteName]?: FirstLook } = {
  ROUTES_ITEM_DETAIL: {
    head: Theme.companions.picture_ground,
    headHeight: Theme.SCREEN_WIDTH,
    signs: Theme.color_base_,
  },
  ROUTES_LIVE_LIST: { head: Theme.color_theme_darker, headHeight: ofWidth(320), picture: bg_live, title: 'Tavo直播间' },
  ROUTES_NEWS_EDIT_GOOD_IMAGE_SWIPER: { ground: '#0D0D0D', head: '#0D0D0D' },
  ROUTES_QRCODE_SCAN: { ...black, title: '扫一扫' },
  ROUTES_SEARCH_STU_RESULT: { ground: '#222222', head: '#222222' },
  ROUTES_SEARCH_STU_RESULT_ALT: { ground: '#222222', head: '#222222' },
  ROUTES_SHOP_FLAGSHIP: { head: Theme.companions.wine, headHeight: ofWidth(202) + 76, picture: flagship_banner },
  ROUTES_SHOP_RANK_LIST: { head: Theme.companions.wine, headHeight: ofWidth(223), picture: rank_banner },
  ROUTES_SHOP_SUPPLY_CHAIN: { head: Theme.color_theme_darker, headHeight: HEADER + 52, picture: supply_chain_top },
  ROUTES_USER_BALANCE: { head: Theme.color_theme, headHeight: HEADER + 210, title: '我的钱包' },
  ROUTES_USER_GOODS_TREND: { head: Theme.color_base_, headHeight: HEADER + 86 },
  ROUTES_VIDEO_FILTER_CATEGORY: { ...black, title: '筛选类目' },
  ROUTES_VIDEO_MAIN_SCREEN: black,
  ROUTES_VIDEO_PLAY_PAGE: black,
  ROUTES_VIDEO_PLAYER_WEBVIEW: { ground: '#000', head: Theme.color_theme_darker },
  ROUTES_VIDEO_SEARCH_ENTRY: { ground: '#000', head: '#222222' },
  ROUTES_VIDEO_SEARCH_RESULT: { ground: '#000', head: '#222222' },
  ROUTES_VIDEO_SELECT_CATEGORY: { ...black, title: '更多类目' },
};
