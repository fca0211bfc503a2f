import type { LackPackage, RefundApply, ReturnApply } from '@/framework/api/records/afterSale';
import type { Piece as PieceRecord } from '@/framework/api/records/order';
import { CANCEL_USER_TYPE } from '@/framework/config/enums/orderStatus';
import { groupBy } from '../../world/groupBy';
import type { Refund } from '../../world/trade/afterSale/Refund';
import type { Return } from '../../world/trade/afterSale/Return';
import type { Order, Parcel, Piece } from '../../world/trade/Order';
import type { PieceInOrder } from '../../world/trade/orderBook';
import { describeWare } from './order';

export const pieceShape = ({ order, parcel, piece }: PieceInOrder): PieceRecord => {
  const { goodsID, goodsTypeAlias, image, snapshotName, color, size, code } = describeWare(piece.ware, order.zdid);
  return {
    id: piece.id,
    sku: [goodsTypeAlias, goodsID, color, size].join('#'),
    packageID: parcel.id,
    goodsID,
    goodsTypeAlias,
    image,
    snapshotName: [code, snapshotName].filter(Boolean).join(' '),
    color,
    size,
    price: piece.price,
    realPrice: piece.price - piece.discount,
    batchStatus: piece.status,
    applyStatus: piece.applyStatus,
    predictHasTime: piece.predictHasTime,
    remark: piece.remark,
    daifaServiceFee: piece.serviceFee,
    qcFee: piece.qcFee,
    serviceTeamID: order.team.record.id,
  };
};

const applied = (piece: Piece, order: Order) => {
  const { goodsID, goodsTypeAlias, code, snapshotName, image, color, size } = describeWare(piece.ware, order.zdid);
  const goods = { goodsID, goodsTypeAlias, code: code && `${code} `, goodsName: snapshotName, image, color, size };
  return { ...goods, id: piece.id, price: piece.price - piece.discount, remark: piece.remark };
};

export const refundShape = ({ order, entries, ...refund }: Refund): RefundApply => ({
  apply: {
    id: refund.id,
    refundLockID: refund.lockId,
    total: refund.total,
    status: refund.status,
    initiateReason: refund.reason,
    description: refund.description,
    serviceTeamID: order.team.record.id,
  },
  details: [
    {
      refundDetails: entries.map(({ piece, takeStatus, detailStatus, cancelledBy, backoffRemark }) => ({
        ...applied(piece, order),
        takeStatus,
        detailStatus,
        isCancel: cancelledBy !== undefined,
        cancelUserType: cancelledBy ?? CANCEL_USER_TYPE.User,
        backoffRemark,
        refuseRemark: '',
      })),
    },
  ],
  tradeIDs: [order.tradeId],
});

export const returnShape = ({ order, entries, fee, task, ...record }: Return): ReturnApply => ({
  apply: {
    id: record.id,
    refundLockID: record.lockId,
    total: record.total,
    status: record.status,
    reason: record.reason,
    description: record.description,
    expressNO: record.expressNo,
    serviceTeamID: order.team.record.id,
  },
  details: [
    {
      details: entries.map(({ id, piece, review, progress, isScanned, remark }) => ({
        ...applied(piece, order),
        id,
        packageDetailID: piece.id,
        price: piece.price,
        realPrice: piece.price - piece.discount,
        status: review,
        returnStatus: progress,
        isScaned: isScanned,
        remark,
        backoffRemark: '',
      })),
    },
  ],
  serviceTeam: order.team.record,
  commission: { status: fee.status, total: fee.money, applyID: record.id },
  cancelTask: task,
  tradeIDs: [order.tradeId],
});

const lackPackage = (parcel: Parcel, placed: readonly PieceInOrder[]): LackPackage[] =>
  placed.slice(0, 1).map(({ order }) => ({
    id: parcel.id,
    index: parcel.index,
    orderID: order.id,
    serviceTeamID: order.team.record.id,
    details: placed.map(({ piece }) => {
      const { goodsID, goodsTypeAlias, image, code, snapshotName, color, size } = describeWare(piece.ware, order.zdid);
      return {
        id: piece.id,
        goodsID,
        goodsTypeAlias,
        image,
        code,
        snapshotName,
        color,
        size,
        count: 1,
        price: piece.price,
        displayStatus: piece.status,
        predictHasTime: piece.predictHasTime,
        remark: piece.remark,
        curApplyID: piece.applyId,
      };
    }),
  }));

export const lackPackages = (placed: readonly PieceInOrder[]): LackPackage[] =>
  [...groupBy(placed, ({ parcel }) => parcel)].flatMap(([parcel, pieces]) => lackPackage(parcel, pieces));
