import type {
  CANCEL_USER_TYPE,
  PACKAGE_GOOD_STATUS,
  REFUND_APPLY_STATUS,
  REFUND_DETAIL_STATUS,
} from '@/framework/config/enums/orderStatus';
import type { Piece } from '../Order';
import type { Application } from './Application';

export interface RefundEntry {
  piece: Piece;
  /** The status of the piece when the refund began. */
  takeStatus: PACKAGE_GOOD_STATUS;
  detailStatus: REFUND_DETAIL_STATUS;
  /** Who withdrew the piece from the refund. */
  cancelledBy?: CANCEL_USER_TYPE;
  backoffRemark: string;
}

/** Money back for pieces that were not sent yet. */
export interface Refund extends Application {
  status: REFUND_APPLY_STATUS;
  /** When the money was refunded; 0 until then. */
  completed: number;
  entries: RefundEntry[];
}
