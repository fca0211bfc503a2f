import type { SkuLine } from '../../framework/api/records/goods';
import type { AreaRoutes } from '../../framework/navigation/AreaRoutes';
import type { Id } from '../../framework/navigation/ScreenParams';

/** Goods of the stall's own whose colours and sizes are changed. */
interface EditedGoods {
  gid: number;
  gidUnique: string;
  item_pic_url: string;
  title: string;
}

export type GoodsSkuRecord = Pick<SkuLine, 'skuid' | 'color' | 'size' | 'pifaPrice' | 'pic'>;

declare module '../../framework/navigation/ScreenParams' {
  interface ScreenParams {
    ROUTES_USER_SHOP_PRESIONAL_INFO: undefined;
    ROUTES_SHOP_USER_PHONE_CHANGE: undefined;
    ROUTES_SHOP_USER_PRICE_CHANGE: undefined;
    ROUTES_USER_CREATE_SHOP: undefined;
    ROUTES_USER_CREATE_SHOP_DETAIL: undefined;
    ROUTES_USER_CREATE_SHOP_TIPS: undefined;
    ROUTES_USER_CREATE_SHOP_FAILURE: undefined;
    ROUTES_USER_SHOP_CONNECT_TAOBAO: undefined;
    ROUTES_USER_SHOP_TREND: undefined;
    ROUTES_USER_GOODS_TREND: undefined;
    ROUTES_SHOP_UPLOAD_RECORD: undefined;
    ROUTES_SHOP_STOCK_MANAGE: { shopId?: Id };
    ROUTES_SHOP_GOODS_MANAGE: undefined;
    ROUTES_SHOP_STOCKS_MODIFY: EditedGoods;
    ROUTES_SHOP_PRICE_MODIFY: EditedGoods;
    ROUTES_SHOP_SET_PRICE:
      | { type: 'single'; gid: number; sku: GoodsSkuRecord; item_pic_url: string }
      | { gid: number; skus: GoodsSkuRecord[] };
    ROUTES_POINTS_HOME: undefined;
    ROUTES_POINTS_DETAILS: undefined;
    ROUTES_POINTS_MY_ADS: undefined;
    ROUTES_POINTS_SELECT_AD_GOOD: undefined;
  }
}

export const sellerRoutes = {
  ROUTES_USER_SHOP_PRESIONAL_INFO: 'planned',
  ROUTES_SHOP_USER_PHONE_CHANGE: 'planned',
  ROUTES_SHOP_USER_PRICE_CHANGE: 'planned',
  ROUTES_USER_CREATE_SHOP: 'planned',
  ROUTES_USER_CREATE_SHOP_DETAIL: 'planned',
  ROUTES_USER_CREATE_SHOP_TIPS: 'planned',
  ROUTES_USER_CREATE_SHOP_FAILURE: 'planned',
  ROUTES_USER_SHOP_CONNECT_TAOBAO: 'planned',
  ROUTES_USER_SHOP_TREND: () => import('./trend/UserShopTrendScreen'),
  ROUTES_USER_GOODS_TREND: () => import('./trend/UserGoodsTrendScreen'),
  ROUTES_SHOP_UPLOAD_RECORD: () => import('./uploads/ShopUploadRecordScreen'),
  ROUTES_SHOP_STOCK_MANAGE: () => import('./stock/ShopStockManageScreen'),
  ROUTES_SHOP_GOODS_MANAGE: () => import('./goods/ShopGoodsManageScreen'),
  ROUTES_SHOP_STOCKS_MODIFY: () => import('./sku/ShopStocksModifyScreen'),
  ROUTES_SHOP_PRICE_MODIFY: () => import('./sku/ShopPriceModifyScreen'),
  ROUTES_SHOP_SET_PRICE: () => import('./sku/ShopSetPriceScreen'),
  ROUTES_POINTS_HOME: 'planned',
  ROUTES_POINTS_DETAILS: 'planned',
  ROUTES_POINTS_MY_ADS: 'planned',
  ROUTES_POINTS_SELECT_AD_GOOD: 'planned',
} satisfies AreaRoutes;
