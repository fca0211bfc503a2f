/** Placing orders, and loading and describing existing ones. */
export { addSelfPickupStatus } from './addSelfPickupStatus';
export { getBusinessMap, type BusinessMaps } from './getBusinessMap';
export { getSelectedOrders, type CartSelectionSummary } from './getSelectedOrders';
export { initConfirmOrderData } from './initConfirmOrderData';
export {
  checkIsMiaoShouOrder,
  checkIsSuperBossOrder,
  checkOrderIsPickBySelf,
  checkOrderIsSupportReturnRefund,
  checkOrderIsWaitPick,
  checkShowGoodsQualityCheck,
  checkShowGoodsVideoCheck,
  checkTeamSupportAvailable,
  checkTeamSupportPickup,
} from './orderChecks';
export { getOrderCount, updateOrderCount, updateOrderNavs } from './orderNavs';
export { updateMyOrderList, updateMyOrderSearchList, updateOrderDetail } from './orderRefresh';
export {
  checkCartGoodsWithOrderTag,
  checkIsQualityCheckedGoods,
  getGoodsTagsCheckInfo,
  setDaifaCarGoodsTags,
} from './orderTags';
export { getPackageDetailStatusText, getPackageStatusText, getWhoSendPackage } from './packageTexts';
export { getOrderAllAmount } from './request/getOrderAllAmount';
export {
  checkIsReceivedBySelf,
  getOrderCreateParam,
  getOrderFeeParam,
  getOrderPlaceType,
} from './request/orderRequests';
export { checkSupportPreExpressNum } from './waybill/checkSupportPreExpressNum';
export { prepayExpressNum } from './waybill/prepayExpressNum';
