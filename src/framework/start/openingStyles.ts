import type { ColorValue, ImageSourcePropType } from 'react-native';
import * as Theme from '../../components/theme/Theme';
import bg_live from '../../components/vosk-img/bg_live.png';
import flagship_banner from '../../components/vosk-img/flagship_banner.png';
import rank_banner from '../../components/vosk-img/rank_banner.png';
import supply_chain_top from '../../components/vosk-img/supply_chain_top.png';
import type { RouteName } from '../navigation/routeNames';

/** The colours of a screen while its code loads. */
export interface OpeningStyle {
  /** Grey by default. */
  backgroundColor?: ColorValue;
  /** White by default. */
  headerColor?: ColorValue;
  /** The height that `headerColor` covers from the top of the screen; by default only the header. */
  headerHeight?: number;
  headerImage?: ImageSourcePropType;
  title?: string;
  /** White by default if there is a `headerColor`. */
  backIconColor?: ColorValue;
}

const HEADER_HEIGHT = 44 + Theme.TOP_OFFSET;
const scaleToScreen = (height: number): number => Math.round((height * Theme.SCREEN_WIDTH) / 375);

const black: OpeningStyle = { backgroundColor: '#000', headerColor: '#000' };

/** Screens with colours of their own. The others are grey, or white if their area's routes say so. */
export const openingStyles: { readonly [Name in RouteName]?: OpeningStyle } = {
  ROUTES_ITEM_DETAIL: {
    headerColor: Theme.companions.picture_ground,
    headerHeight: Theme.SCREEN_WIDTH,
    backIconColor: Theme.color_base_,
  },
  ROUTES_LIVE_LIST: {
    headerColor: Theme.color_theme_darker,
    headerHeight: scaleToScreen(320),
    headerImage: bg_live,
    title: 'Tavo直播间',
  },
  ROUTES_NEWS_EDIT_GOOD_IMAGE_SWIPER: { backgroundColor: '#0D0D0D', headerColor: '#0D0D0D' },
  ROUTES_QRCODE_SCAN: { ...black, title: '扫一扫' },
  ROUTES_SEARCH_STU_RESULT: { backgroundColor: '#222222', headerColor: '#222222' },
  ROUTES_SEARCH_STU_RESULT_ALT: { backgroundColor: '#222222', headerColor: '#222222' },
  ROUTES_SHOP_FLAGSHIP: {
    headerColor: Theme.companions.wine,
    headerHeight: scaleToScreen(202) + 76,
    headerImage: flagship_banner,
  },
  ROUTES_SHOP_RANK_LIST: {
    headerColor: Theme.companions.wine,
    headerHeight: scaleToScreen(223),
    headerImage: rank_banner,
  },
  ROUTES_SHOP_SUPPLY_CHAIN: {
    headerColor: Theme.color_theme_darker,
    headerHeight: HEADER_HEIGHT + 52,
    headerImage: supply_chain_top,
  },
  ROUTES_USER_BALANCE: { headerColor: Theme.color_theme, headerHeight: HEADER_HEIGHT + 210, title: '我的钱包' },
  ROUTES_USER_GOODS_TREND: { headerColor: Theme.color_base_, headerHeight: HEADER_HEIGHT + 86 },
  ROUTES_VIDEO_FILTER_CATEGORY: { ...black, title: '筛选类目' },
  ROUTES_VIDEO_MAIN_SCREEN: black,
  ROUTES_VIDEO_PLAY_PAGE: black,
  ROUTES_VIDEO_PLAYER_WEBVIEW: { backgroundColor: '#000', headerColor: Theme.color_theme_darker },
  ROUTES_VIDEO_SEARCH_ENTRY: { backgroundColor: '#000', headerColor: '#222222' },
  ROUTES_VIDEO_SEARCH_RESULT: { backgroundColor: '#000', headerColor: '#222222' },
  ROUTES_VIDEO_SELECT_CATEGORY: { ...black, title: '更多类目' },
};
