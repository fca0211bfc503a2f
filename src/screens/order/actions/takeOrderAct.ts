import type { OrderRecord, PackageRecord } from '../../../framework/api/records/order';
import { contactTeam } from '../../../parts/order/contact/contactTeam';
import { openOrder } from '../mine/openOrder';
import { buyAgain } from './buyAgain';
import { cancelOrder, confirmReceipt, openRefund, openTracks, payDifference, payOrder } from './orderActions';
import type { OrderAct } from './buttonTable';
import { returnGoods } from './returnGoods';
import { showPickingCode } from './showPickingCode';
import { takeWaybillEarly } from './takeWaybillEarly';

const take: Record<OrderAct, (order: OrderRecord, pkg?: PackageRecord) => unknown> = {
  pickingCode: ({ pkgs }) => showPickingCode(pkgs),
  detail: (order) => openOrder(order),
  contact: ({ serviceTeamID }) => contactTeam(serviceTeamID),
  refund: (order, pkg) => openRefund(order, pkg ?? order.pkgs.find(({ waitPayFee }) => waitPayFee > 0)),
  return: (order, pkg) => pkg && returnGoods(order, pkg),
  track: openTracks,
  buyAgain,
  cancel: cancelOrder,
  pay: payOrder,
  confirm: (order, pkg) => pkg && confirmReceipt(order, pkg),
  payDifference,
  waybill: (order, pkg) => pkg && takeWaybillEarly(order, pkg),
};

/** What a press of an order's button does. */
export const takeOrderAct = (act: OrderAct, order: OrderRecord, pkg?: PackageRecord): unknown => take[act](order, pkg);
