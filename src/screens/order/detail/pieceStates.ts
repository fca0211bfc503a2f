import type { SameTypeDetail } from '@/framework/api/records/order';
import type { Move } from '@/framework/navigation/ScreenParams';
import { dateFormatter } from '@/utils/date/format';
import { PACKAGE_GOOD_STATUS as STATE } from '@/utils/order/orderStatus';
import { isApplied } from '../actions/buttonTable';

const refundStates: readonly number[] = [
  STATE.refunding,
  STATE.refunded,
  STATE.refundCancel,
  STATE.refundCancelByDaifa,
];
const returnStates: readonly number[] = [
  STATE.returning,
  STATE.returnGoodsReject,
  STATE.waitReturnGoods,
  STATE.goodsReturned,
  STATE.returned,
  STATE.returnCancelByDaifa,
  STATE.returnCancel,
];

/** Why goods of a package are missing. */
export const OrderStockoutType = { outOfStock: 0, cancelPickup: 1 } as const;

type Group = Pick<SameTypeDetail, 'displayStatus' | 'curApplyID' | 'packageDetailIDs' | 'predictHasTime' | 'remark'>;

/** The refund or return that a state belongs to. */
export const applicationRoute = ({ displayStatus, curApplyID: id }: Pick<Group, 'displayStatus' | 'curApplyID'>) => {
  if (!isApplied(id)) return undefined;
  if (refundStates.includes(displayStatus)) return ['ROUTES_REFUND_DETAIL', { id }] satisfies Move;
  if (returnStates.includes(displayStatus)) return ['ROUTES_RETURN_DETAIL', { id }] satisfies Move;
  return undefined;
};

/** The screen that a state opens; nothing for those that are only shown. */
export const stateLink = (group: Group, isPickUp: boolean): { move: Move; isUrgent?: boolean } | undefined => {
  const { displayStatus, packageDetailIDs: packageDetailIds } = group;
  const { outOfStock, cancelPickup } = OrderStockoutType;
  if (!isPickUp && displayStatus === STATE.outOfStock) {
    return { move: ['ROUTES_ORDER_STOCKOUT', { orderStockoutType: outOfStock, packageDetailIds }] };
  }
  if (!isPickUp && displayStatus === STATE.cancelPickup) {
    const params = { orderStockoutType: cancelPickup, packageDetailIds };
    return { move: ['ROUTES_ORDER_STOCKOUT', params], isUrgent: true };
  }
  const move = applicationRoute(group);
  return move && { move };
};

/** When missing goods are expected, and the team's remark. */
export const pieceTip = ({ displayStatus, predictHasTime, remark }: Group): string => {
  const isMissing = displayStatus === STATE.outOfStock || displayStatus === STATE.unShelves;
  return [
    isMissing && predictHasTime > 0 && `档口预计 ${dateFormatter(predictHasTime)} 来货`,
    (isMissing || displayStatus === STATE.cancelPickup) && remark,
  ]
    .filter(Boolean)
    .join('，');
};
