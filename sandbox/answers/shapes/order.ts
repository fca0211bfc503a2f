import type { OrderRecord, PackageLine, PackageRecord } from '@/framework/api/records/order';
import { GOOD_TYPE_ALIAS } from '@/framework/config/enums/orderStatus';
import { goodsPicture } from '../../world/goods/goodsPictures';
import { groupBy } from '../../world/groupBy';
import { amountsOf, paymentOf } from '../../world/trade/amounts';
import type { Order, Parcel, Piece, Ware } from '../../world/trade/Order';
import { asText } from './asText';

type Described = Omit<PackageLine, 'id' | 'price' | 'realPrice' | 'detail'>;

const noStall = { shopID: 0, shopName: '', shopNo: '', marketName: '', floorName: '' };

export const describeWare = (ware: Ware, siteID: number): Described => {
  if (ware.kind !== GOOD_TYPE_ALIAS.good) {
    const { id, name, img } = ware.product;
    const plain = { code: '', color: '', size: '' };
    return { goodsTypeAlias: ware.kind, goodsID: id, siteID, snapshotName: name, image: img, ...noStall, ...plain };
  }
  const { goods, color, size } = ware;
  const { stall } = goods;
  return {
    goodsTypeAlias: ware.kind,
    goodsID: goods.gid,
    siteID,
    shopID: stall.sid,
    shopName: stall.shopName,
    shopNo: stall.dangkouNo,
    marketName: stall.market.name,
    floorName: stall.floor.name,
    code: goods.itemNo,
    snapshotName: goods.title,
    image: goodsPicture(goods, color),
    color,
    size,
  };
};

const wareKey = ({ ware }: Piece): string =>
  ware.kind === GOOD_TYPE_ALIAS.good
    ? [ware.goods.gid, ware.color, ware.size].join('#')
    : [ware.kind, ware.product.id].join('#');

const stateKey = ({ status, applyId, applyStatus, predictHasTime, remark }: Piece): string =>
  [status, applyId, applyStatus, predictHasTime, remark].join('#');

const line = (pieces: readonly Piece[], siteID: number): PackageLine[] => {
  const [first] = pieces;
  if (!first) return [];
  const { ware, price, discount } = first;
  const detail = [...groupBy(pieces, stateKey).values()].flatMap((alike) =>
    alike.slice(0, 1).map((piece) => ({
      count: asText(alike.length),
      displayStatus: piece.status,
      batchStatus: piece.status,
      predictHasTime: piece.predictHasTime,
      packageDetailIDs: alike.map(({ id }) => id),
      curApplyID: piece.applyId,
      applyStatus: piece.applyStatus,
      remark: piece.remark,
      tag: ware.kind === GOOD_TYPE_ALIAS.good ? ware.goods.tags.join(',') : '',
    })),
  );
  return [{ ...describeWare(ware, siteID), id: first.id, price, realPrice: price - discount, detail }];
};

const packageShape = (order: Order, parcel: Parcel): PackageRecord => {
  const { discount: _, ...amounts } = amountsOf(parcel);
  const { demand, status } = parcel;
  const isAsked = demand !== undefined && demand.status <= 2;
  return {
    ...amounts,
    id: parcel.id,
    index: parcel.index,
    orderID: order.id,
    userID: order.buyer.id,
    // A package that was never paid has none, or the app would offer a refund.
    ...(order.payTime > 0 && { status }),
    curStatus: status,
    waitPayFee: isAsked ? demand.money : 0,
    postageApplyID: demand?.id ?? '0',
    postageApplyStatus: demand?.status ?? 4,
    tearUnPayTimeout: demand?.until ?? 0,
    autoReceiptTime: parcel.autoReceiptTime,
    receiptTime: parcel.receiptTime,
    receiverName: order.receiver,
    receiverMobile: order.receiverMobile,
    receiverAddress: order.receiveAddress,
    expressNo: parcel.expressNo,
    expressCompany: parcel.expressCompany,
    extend: JSON.stringify({ whoShip: parcel.shipped ? 1 : parcel.expressNo ? 2 : 0 }),
    serviceFee: 0,
    daiFaRefundDiffPrice: parcel.refundedDifference,
    returnFee: parcel.returnFee,
    returnVideoFee: parcel.returnVideoFee,
    count: parcel.pieces.length,
    sameType: [...groupBy(parcel.pieces, wareKey).values()].flatMap((pieces) => line(pieces, order.zdid)),
  };
};

export const orderShape = (order: Order): OrderRecord => {
  const {
    buyer: _buyer,
    zdid,
    team,
    parcels,
    remark,
    transferred,
    tradeId: _tradeId,
    outOrderId: _outId,
    ...given
  } = order;
  const discount = parcels.reduce((sum, parcel) => sum + amountsOf(parcel).discount, 0);
  return {
    ...given,
    siteID: zdid,
    serviceTeamID: team.record.id,
    payment: paymentOf(order),
    discountedPrice: discount,
    userTransferTotal: transferred,
    serviceRemark: remark.text,
    isBuyerRead: remark.isRead,
    teamCommentTime: remark.time,
    isSuspendReturning: false,
    suspendReturningMsg: '',
    pkgs: parcels.map((parcel) => packageShape(order, parcel)),
  };
};
