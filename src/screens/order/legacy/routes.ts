import type { AreaRoutes } from '../../../framework/navigation/AreaRoutes';

declare module '../../../framework/navigation/ScreenParams' {
  interface ScreenParams {
    ROUTES_ORDER_MY_ORDER_DEPRECATE: undefined;
    ROUTES_ORDER_SEARCH_RESULT_DEPRECATE: undefined;
    ROUTES_REFUND_GOODS_SELECT_DEPRECATE: undefined;
    ROUTES_RETURN_GOODS_SELECT_DEPRECATE: undefined;
    ROUTES_REFUND_CONFIRM_DEPRECATE: undefined;
    ROUTES_REFUND_DETAIL_DEPRECATE: undefined;
    ROUTES_RETURN_CONFIRM_DEPRECATE: undefined;
    ROUTES_RETURN_DETAIL_DEPRECATE: undefined;
    ROUTES_EXPRESS_DETAIL_DEPRECATE: undefined;
  }
}

export const legacyOrderRoutes = {
  ROUTES_ORDER_MY_ORDER_DEPRECATE: 'planned',
  ROUTES_ORDER_SEARCH_RESULT_DEPRECATE: 'planned',
  ROUTES_REFUND_GOODS_SELECT_DEPRECATE: 'planned',
  ROUTES_RETURN_GOODS_SELECT_DEPRECATE: 'planned',
  ROUTES_REFUND_CONFIRM_DEPRECATE: 'planned',
  ROUTES_REFUND_DETAIL_DEPRECATE: 'planned',
  ROUTES_RETURN_CONFIRM_DEPRECATE: 'planned',
  ROUTES_RETURN_DETAIL_DEPRECATE: 'planned',
  ROUTES_EXPRESS_DETAIL_DEPRECATE: 'planned',
} satisfies AreaRoutes;
