import type { Fen } from '../../../../src/framework/api/records/money';
import type {
  CANCEL_USER_TYPE,
  PACKAGE_GOOD_STATUS,
  REFUND_APPLY_STATUS,
  REFUND_DETAIL_STATUS,
} from '../../../../src/framework/config/enums/orderStatus';
import type { Order, Parcel, Piece } from '../Order';

export interface RefundEntry {
  piece: Piece;
  /** Where the piece was when the refund began. */
  takeStatus: PACKAGE_GOOD_STATUS;
  detailStatus: REFUND_DETAIL_STATUS;
  /** Who took the piece out again. */
  cancelledBy?: CANCEL_USER_TYPE;
  backoffRemark: string;
}

/** Money back for pieces that were not sent yet. */
export interface Refund {
  id: string;
  /** Its money moves under this name. */
  lockId: string;
  order: Order;
  parcel: Parcel;
  reason: string;
  description: string;
  status: REFUND_APPLY_STATUS;
  total: Fen;
  entries: RefundEntry[];
}
