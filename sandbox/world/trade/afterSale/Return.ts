import type { ReturnCancelTask } from '../../../../src/framework/api/records/afterSale';
import type { Fen } from '../../../../src/framework/api/records/money';
import type {
  RETURN_APPLY_STATUS,
  RETURN_DETAIL_RETURN_STATUS,
  RETURN_DETAIL_REVIEW_STATUS,
  RETURN_FEE_STATUS,
} from '../../../../src/framework/config/enums/orderStatus';
import type { Piece } from '../Order';
import type { Application } from './Application';

export interface ReturnEntry {
  /** Its own number: that of the piece is the package's. */
  id: string;
  piece: Piece;
  /** Null until the team has looked at it. */
  review: RETURN_DETAIL_REVIEW_STATUS | null;
  progress: RETURN_DETAIL_RETURN_STATUS;
  isScanned: boolean;
  remark: string;
}

export interface Fee {
  money: Fen;
  status: RETURN_FEE_STATUS;
}

/** Money back for pieces that the buyer sends back. */
export interface Return extends Application {
  status: RETURN_APPLY_STATUS;
  entries: ReturnEntry[];
  fee: Fee;
  /** Of the video that shows how the package is packed. */
  videoFee: Fee;
  expressNo: string;
  task?: ReturnCancelTask;
}
