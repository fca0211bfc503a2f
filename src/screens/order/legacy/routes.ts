import type { LegacyOrderTeam } from '../../../framework/api/records/legacyOrder';
import { withWhiteBackground, type AreaRoutes } from '../../../framework/navigation/AreaRoutes';
import type { LegacyLine } from './legacyLines';

/** Lines to choose from, or the chosen lines with the chosen number of pieces. */
export interface LegacyChoice {
  orderId: string;
  /** Some very old orders have none. */
  team?: LegacyOrderTeam;
  goods: readonly LegacyLine[];
}

/** Names a refund or return by its own id or by one of its lines. */
interface LegacyApplicationParams {
  orderId: string;
  orderSonId?: string;
  missionId?: string;
}

declare module '../../../framework/navigation/ScreenParams' {
  interface ScreenParams {
    ROUTES_ORDER_MY_ORDER_DEPRECATE: undefined;
    ROUTES_ORDER_SEARCH_RESULT_DEPRECATE: { keyword: string };
    ROUTES_REFUND_GOODS_SELECT_DEPRECATE: LegacyChoice;
    ROUTES_RETURN_GOODS_SELECT_DEPRECATE: LegacyChoice;
    ROUTES_REFUND_CONFIRM_DEPRECATE: LegacyChoice;
    ROUTES_REFUND_DETAIL_DEPRECATE: LegacyApplicationParams;
    ROUTES_RETURN_CONFIRM_DEPRECATE: LegacyChoice;
    ROUTES_RETURN_DETAIL_DEPRECATE: LegacyApplicationParams;
    /** Without `expressNo`, the parcel of the order. */
    ROUTES_EXPRESS_DETAIL_DEPRECATE: { orderId: string; orderSonId?: string; expressNo?: string };
  }
}

export const legacyOrderRoutes = {
  ROUTES_ORDER_MY_ORDER_DEPRECATE: () => import('./list/OrderMyOrderDeprecateScreen'),
  ROUTES_ORDER_SEARCH_RESULT_DEPRECATE: () => import('./list/OrderSearchResultDeprecateScreen'),
  ROUTES_REFUND_GOODS_SELECT_DEPRECATE: () => import('./choose/RefundGoodsSelectDeprecateScreen'),
  ROUTES_RETURN_GOODS_SELECT_DEPRECATE: () => import('./choose/ReturnGoodsSelectDeprecateScreen'),
  ROUTES_REFUND_CONFIRM_DEPRECATE: withWhiteBackground(() => import('./refund/RefundConfirmDeprecateScreen')),
  ROUTES_REFUND_DETAIL_DEPRECATE: () => import('./refund/RefundDetailDeprecateScreen'),
  ROUTES_RETURN_CONFIRM_DEPRECATE: withWhiteBackground(() => import('./return/ReturnConfirmDeprecateScreen')),
  ROUTES_RETURN_DETAIL_DEPRECATE: () => import('./return/ReturnDetailDeprecateScreen'),
  ROUTES_EXPRESS_DETAIL_DEPRECATE: () => import('./express/ExpressDetailDeprecateScreen'),
} satisfies AreaRoutes;
