import type { World } from '../world/World';
import { findTeam } from '../world/teams';
import { findSite } from '../world/sites';
import { openDemandTrade } from '../world/trade/afterSale/demands';
import type { Refund } from '../world/trade/afterSale/Refund';
import { applyRefund, findRefund, cancelRefundOf } from '../world/trade/afterSale/refunds';
import type { Return } from '../world/trade/afterSale/Return';
import { openReturnFeeTrade, openReturnVideoFeeTrade } from '../world/trade/afterSale/returnFees';
import { applyReturn, findReturn } from '../world/trade/afterSale/returns';
import { cancelReturn, cancelReturnPieces, returnFeeOf, setReturnExpress } from '../world/trade/afterSale/returnSteps';
import type { Order, Parcel, Piece } from '../world/trade/Order';
import { findParcel, findPieces } from '../world/trade/orderBook';
import { receive } from '../world/trade/teamWork';
import { findTrade, reportTrade } from '../world/trade/trades';
import { pageOf } from '../world/paging';
import { refuse } from '../world/refuse';
import { signedIn, type Answers, type Caller } from './answer';
import { lackPackages, pieceShape, refundShape, returnShape } from './shapes/afterSale';

export const parcelOf = (world: World, caller: Caller, id?: string): { order: Order; parcel: Parcel } =>
  findParcel(world, signedIn(caller), id) ?? refuse('包裹不存在');

const piecesIn = ({ pieces }: Parcel, ids: readonly string[]): Piece[] => {
  const found = pieces.filter(({ id }) => ids.includes(id));
  if (found.length < ids.length) refuse('商品不在该包裹中');
  return found;
};

const refundOf = (world: World, caller: Caller, id?: string): Refund =>
  findRefund(world, signedIn(caller), id) ?? refuse('退款单不存在');

const returnOf = (world: World, caller: Caller, id?: string): Return =>
  findReturn(world, signedIn(caller), id) ?? refuse('退货单不存在');

const finishTrade = (world: World, { tradeID }: { tradeID: string }): void => {
  if (!reportTrade(findTrade(world, tradeID))) refuse('交易未支付或已登记');
};

/** What a dropship team answers after the payment. */
export const afterSale: Answers<'warehouse'> = {
  getDaifaReminder: (world, { teamID = '' }) => {
    const team = findTeam(world, teamID);
    const tips = [
      '每天16:00前付款的订单当天拿货',
      '缺货商品会保留48小时，逾期请申请退款',
      '大件包裹可能需要补运费差价',
    ];
    return {
      tips: team ? tips : [],
      siteName: findSite(team?.zdid ?? 0)?.zd_name ?? '',
      teamName: team?.record.serviceName ?? '',
    };
  },
  confirmPackage: (world, { id }, caller) => {
    const { order, parcel } = parcelOf(world, caller, id);
    if (parcel.shipped === 0 || parcel.receiptTime > 0) refuse('包裹状态已变化，请刷新');
    receive(order, parcel, world.clock.now());
  },

  getPackageDetails: (world, { packageID, ...asked }, caller) => {
    const { order, parcel } = parcelOf(world, caller, packageID);
    return pageOf(parcel.pieces, asked, (piece) => pieceShape({ order, parcel, piece }));
  },
  getLackList: (world, { packageDetailIDs }, caller) => ({
    items: lackPackages(findPieces(world, signedIn(caller), packageDetailIDs)),
  }),
  getWaitingDetails: (world, { ids }, caller) => ({
    items: findPieces(world, signedIn(caller), ids).map(({ piece }) => ({
      id: piece.id,
      exceptedTime: piece.predictHasTime,
    })),
  }),

  applyRefund: (world, { packageID, detailIDs, initiateReason: reason, description }, caller) => {
    const { order, parcel } = parcelOf(world, caller, packageID);
    const pieces = piecesIn(parcel, detailIDs);
    return { id: applyRefund(world, { order, parcel, pieces, reason, description }).id };
  },
  getRefund: (world, { id }, caller) => refundShape(refundOf(world, caller, id)),
  cancelRefund: (world, { id, detailIDs }, caller) => cancelRefundOf(world, refundOf(world, caller, id), detailIDs),

  getReturnFee: (_world, { detailIDs }) => ({ fee: returnFeeOf(detailIDs) }),
  applyReturn: (world, { packageID, detailIDs, reason, description, requestVideo: hasVideo }, caller) => {
    const { order, parcel } = parcelOf(world, caller, packageID);
    const pieces = piecesIn(parcel, detailIDs);
    return { id: applyReturn(world, { order, parcel, pieces, reason, description, hasVideo }).id };
  },
  getReturn: (world, { id }, caller) => returnShape(returnOf(world, caller, id)),
  cancelReturn: (world, { id }, caller) => cancelReturn(world, returnOf(world, caller, id)),
  cancelReturnDetails: (world, { returnApplyID, detailIDs }, caller) =>
    cancelReturnPieces(returnOf(world, caller, returnApplyID), detailIDs),
  setReturnExpress: (world, { id, expressNo }, caller) =>
    setReturnExpress(world, returnOf(world, caller, id), expressNo),
  getReturnVideoFee: (world, { applyID }, caller) => {
    const { id, videoFee } = returnOf(world, caller, applyID);
    return { status: videoFee.status, total: videoFee.money, apply_id: id };
  },

  createReturnFeeTrade: (world, { businessID }, caller) => ({
    tradeID: openReturnFeeTrade(world, signedIn(caller), returnOf(world, caller, businessID)).record.id,
  }),
  createReturnVideoFeeTrade: (world, { businessID }, caller) => ({
    tradeID: openReturnVideoFeeTrade(world, signedIn(caller), returnOf(world, caller, businessID)).record.id,
  }),
  createPostageTrade: (world, { businessID }, caller) => {
    const trade = openDemandTrade(world, signedIn(caller), businessID) ?? refuse('差价已支付或已取消');
    return { tradeID: trade.record.id };
  },
  finishPostageTrade: finishTrade,
  finishReturnFeeTrade: finishTrade,
  finishReturnVideoFeeTrade: finishTrade,
  setPackageExpressNo: (world, { id, expressNo }, caller) => {
    parcelOf(world, caller, id).parcel.expressNo = expressNo;
  },
};
