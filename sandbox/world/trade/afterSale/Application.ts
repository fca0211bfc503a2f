import type { Fen } from '@/framework/api/records/money';
import { BILL_BUSINESS_TYPE } from '@/framework/config/enums/orders';
import { book } from '../../wallets';
import type { World } from '../../World';
import type { Order, Parcel, Piece } from '../Order';

/** Why a buyer wants money back, and for what. */
interface Reasons {
  order: Order;
  parcel: Parcel;
  reason: string;
  description: string;
}

export interface ApplicationRequest extends Reasons {
  pieces: readonly Piece[];
}

/** What a refund and a return have in common. */
export interface Application extends Reasons {
  id: string;
  /** The id that its bills refer to. */
  lockId: string;
  total: Fen;
}

export const payBack = (
  world: World,
  { order, lockId }: Application,
  money: Fen,
  purpose: string,
  now: number,
): void => {
  const content = `代发订单 ${order.code} ${purpose}`;
  const { tradeId: tradeID } = order;
  book(
    world,
    order.buyer,
    { businessID: BILL_BUSINESS_TYPE.daifa, tradeID, refundLockID: lockId, content, money },
    now,
  );
};
