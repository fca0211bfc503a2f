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
import { Refusal, signedIn, type Answers, type Caller } from './answer';
import { lackPackages, pieceShape, refundShape, returnShape } from './shapes/afterSale';

const REFUSED = 90000;

const parcelOf = (world: World, caller: Caller, id?: string): { order: Order; parcel: Parcel } => {
  const found = findParcel(world, signedIn(caller), id);
  if (!found) throw new Refusal(REFUSED, '包裹不存在');
  return found;
};

const piecesIn = ({ pieces }: Parcel, ids: readonly string[]): Piece[] => {
  const found = pieces.filter(({ id }) => ids.includes(id));
  if (found.length < ids.length) throw new Refusal(REFUSED, '商品不在该包裹中');
  return found;
};

const refundOf = (world: World, caller: Caller, id?: string): Refund => {
  const refund = findRefund(world, signedIn(caller), id);
  if (!refund) throw new Refusal(REFUSED, '退款单不存在');
  return refund;
};

const returnOf = (world: World, caller: Caller, id?: string): Return => {
  const record = findReturn(world, signedIn(caller), id);
  if (!record) throw new Refusal(REFUSED, '退货单不存在');
  return record;
};

const accepted = <Record extends { id: string }>(result: Record | string): { id: string } => {
  if (typeof result === 'string') throw new Refusal(REFUSED, result);
  return { id: result.id };
};

const finishTrade = (world: World, { tradeID }: { tradeID: string }): void => {
  if (!reportTrade(findTrade(world, tradeID))) throw new Refusal(REFUSED, '交易未支付或已登记');
};

/** What a dropship team answers after the payment. */
export const afterSale: Answers<'warehouse'> = {
  getTeam: (world, { id = '' }) => {
    const team = findTeam(world, id);
    if (!team) throw new Refusal(REFUSED, '代发团队不存在');
    return team.record;
  },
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
    if (parcel.shipped === 0 || parcel.receiptTime > 0) throw new Refusal(REFUSED, '包裹状态已变化，请刷新');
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
    const placed = parcelOf(world, caller, packageID);
    return accepted(applyRefund(world, { ...placed, pieces: piecesIn(placed.parcel, detailIDs), reason, description }));
  },
  getRefund: (world, { id }, caller) => refundShape(refundOf(world, caller, id)),
  cancelRefund: (world, { id, detailIDs }, caller) => cancelRefundOf(world, refundOf(world, caller, id), detailIDs),

  getReturnFee: (_world, { detailIDs }) => ({ fee: returnFeeOf(detailIDs) }),
  applyReturn: (world, { packageID, detailIDs, reason, description, requestVideo: hasVideo }, caller) => {
    const placed = parcelOf(world, caller, packageID);
    const pieces = piecesIn(placed.parcel, detailIDs);
    return accepted(applyReturn(world, { ...placed, pieces, reason, description, hasVideo }));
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
    const trade = openDemandTrade(world, signedIn(caller), businessID);
    if (!trade) throw new Refusal(REFUSED, '差价已支付或已取消');
    return { tradeID: trade.record.id };
  },
  finishPostageTrade: finishTrade,
  finishReturnFeeTrade: finishTrade,
  finishReturnVideoFeeTrade: finishTrade,
  setPackageExpressNo: (world, { id, expressNo }, caller) => {
    parcelOf(world, caller, id).parcel.expressNo = expressNo;
  },
};
