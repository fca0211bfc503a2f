/*
 * Adds up what the pieces of a parcel cost, and from that what an order costs. amountsOf sums
 * prices by kind of ware and fees over all pieces, and paymentOf adds the totals of the parcels.
 * Nothing is stored, so a result reflects the pieces at the time of the call.
 */
import type { Fen } from '@/framework/api/records/money';
import { GOOD_TYPE_ALIAS } from '@/framework/config/enums/orderStatus';
import type { Order, Parcel, Piece } from './Order';

const sum = (pieces: readonly Piece[], money: (piece: Piece) => Fen): Fen =>
  pieces.reduce((total, piece) => total + money(piece), 0);

const ofKind = ({ pieces }: Parcel, kind: Piece['ware']['kind']): Piece[] =>
  pieces.filter(({ ware }) => ware.kind === kind);

/** What a package cost when it was ordered. */
export const amountsOf = (parcel: Parcel) => {
  const goods = ofKind(parcel, GOOD_TYPE_ALIAS.good);
  const gifts = ofKind(parcel, GOOD_TYPE_ALIAS.gift);
  const boxes = ofKind(parcel, GOOD_TYPE_ALIAS.wrapper);
  const { postage, videoFee } = parcel;
  const parts = {
    goodsTotal: sum(goods, ({ price }) => price),
    giftFee: sum(gifts, ({ price }) => price),
    boxTotal: sum(boxes, ({ price }) => price),
    daifaServiceFee: sum(parcel.pieces, ({ serviceFee }) => serviceFee),
    qcFee: sum(parcel.pieces, ({ qcFee }) => qcFee),
    actualPostage: postage,
    videoFee,
  };
  // Kept out of parts, because everything in parts is added to the total. Two goods at 3000 with
  // 100 off and a service fee of 200 each, plus postage of 800, give 6000 + 400 + 800 - 200 =
  // 7000.
  const discount = sum(goods, (piece) => piece.discount);
  return {
    ...parts,
    discount,
    actualTotal: Object.values(parts).reduce((total, part) => total + part, 0) - discount,
    goodsCount: goods.length,
    giftCount: gifts.length,
    boxCount: boxes.length,
  };
};

export const paymentOf = ({ parcels }: Order): Fen =>
  parcels.reduce((total, parcel) => total + amountsOf(parcel).actualTotal, 0);
