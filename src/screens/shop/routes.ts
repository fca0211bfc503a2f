import { withWhiteBackground, type AreaRoutes } from '../../framework/navigation/AreaRoutes';
import type { EShopContentTab, EShopListTab } from '../../framework/config/enums/goods';
import type { RouteName } from '../../framework/navigation/routeNames';
import type { Id } from '../../framework/navigation/ScreenParams';

/** The goods of one stall, or of one of its categories. */
interface InStallSearch {
  id: number;
  channel?: Id;
  /** A category of the stall's Taobao shop, or one or several of its own, joined by ",". */
  cid?: Id;
  isVoskCategory?: boolean;
  /** The name of the category, which fills the search field. */
  categoryName?: string;
  keyword?: string;
}

declare module '../../framework/navigation/ScreenParams' {
  interface ScreenParams {
    ROUTES_SHOP_FLAGSHIP: undefined;
    ROUTES_SHOP_SUPPLY_CHAIN: undefined;
    ROUTES_SHOP_DETAIL: {
      id: number;
      zdid?: number;
      channel?: Id;
      spm?: string;
      /** The word that the stall was found by. */
      slouching_keyword?: string;
      sort?: EShopListTab;
      contentTab?: EShopContentTab;
    };
    ROUTES_SHOP_GOODS_SEARCH: InStallSearch & {
      /** Where "取消" leads, in place of the screen before. */
      backTo?: RouteName;
    };
    ROUTES_SEARCH_RESULT_SHOP: InStallSearch;
    ROUTES_SHOP_RANKING: { cate_id?: Id };
    ROUTES_SHOP_RANK_LIST: { rankID?: Id };
  }
}

export const shopRoutes = {
  ROUTES_SHOP_FLAGSHIP: () => import('./ShopFlagshipScreen'),
  ROUTES_SHOP_SUPPLY_CHAIN: () => import('./ShopSupplyChainScreen'),
  ROUTES_SHOP_DETAIL: () => import('./ShopDetailScreen'),
  ROUTES_SHOP_GOODS_SEARCH: withWhiteBackground(() => import('./ShopGoodsSearchScreen')),
  ROUTES_SEARCH_RESULT_SHOP: () => import('./SearchResultShopScreen'),
  ROUTES_SHOP_RANKING: () => import('./ShopRankingScreen'),
  ROUTES_SHOP_RANK_LIST: () => import('./ShopRankListScreen'),
} satisfies AreaRoutes;
