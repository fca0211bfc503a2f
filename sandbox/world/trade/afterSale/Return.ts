import type { ReturnCancelTask } from '@/framework/api/records/afterSale';
import type { Fen } from '@/framework/api/records/money';
import type {
  RETURN_APPLY_STATUS,
  RETURN_DETAIL_RETURN_STATUS,
  RETURN_DETAIL_REVIEW_STATUS,
  RETURN_FEE_STATUS,
} from '@/framework/config/enums/orderStatus';
import type { Piece } from '../Order';
import type { Application } from './Application';

export interface ReturnEntry {
  /** The id of this entry: the piece's own id belongs to the package. */
  id: string;
  piece: Piece;
  /** Null until the team has reviewed it. */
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
  /** The fee for a video that shows how the package is packed. */
  videoFee: Fee;
  expressNo: string;
  task?: ReturnCancelTask;
}
