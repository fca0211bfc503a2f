import type {
  GOOD_TYPE_ALIAS,
  PACKAGE_GOOD_STATUS,
  REFUND_APPLY_STATUS,
  REFUND_DETAIL_STATUS,
  RETURN_APPLY_STATUS,
  RETURN_DETAIL_RETURN_STATUS,
  RETURN_DETAIL_REVIEW_STATUS,
  RETURN_FEE_STATUS,
} from '@/framework/config/enums/orderStatus';
import { orEmpty, type Lists } from '../lists/Lists';
import type { DaifaTeam } from './team';
import type { Fen } from './money';

/* Money is in fen, times are in Unix seconds. */

interface AfterSaleRecord {
  id: string;
  /** The refund's id in bills. */
  refundLockID: string;
  total: Fen;
  description: string;
  serviceTeamID: number;
}

interface AfterSalePiece {
  id: string;
  goodsID: number;
  goodsTypeAlias: GOOD_TYPE_ALIAS;
  code: string;
  goodsName: string;
  image: string;
  color: string;
  size: string;
  price: Fen;
  /** Why the team removed the piece. */
  backoffRemark: string;
  remark: string;
}

export interface RefundPiece extends AfterSalePiece {
  /** The state of the piece when the refund was requested. */
  takeStatus: number;
  isCancel: boolean;
  /** Who removed the piece: 1 the buyer, 2 the team. */
  cancelUserType: number;
  /** 1 waits, 2 on its way back to the stall, 3 done, 4 failed. */
  detailStatus: REFUND_DETAIL_STATUS;
  /** Why the stall refused it. */
  refuseRemark: string;
}

/** A refund for pieces that haven't been sent. */
export interface RefundApply {
  apply: AfterSaleRecord & {
    /** 1 waits, 2 done, 3 closed automatically. */
    status: REFUND_APPLY_STATUS;
    initiateReason: string;
  };
  details: { refundDetails: RefundPiece[] }[];
  tradeIDs: string[];
}

export const refundApply: Lists<RefundApply> = { details: [{ refundDetails: [] }], tradeIDs: orEmpty() };

export interface ReturnPiece extends AfterSalePiece {
  /** The piece of the package. */
  packageDetailID: string;
  realPrice: Fen;
  /** The review: 1 accepted, 0 refused, -1 removed by the buyer, -2 by the team; null before it. */
  status: RETURN_DETAIL_REVIEW_STATUS | null;
  /** 0 waits, 1 on its way back to the stall, 2 done, 3 failed. */
  returnStatus: RETURN_DETAIL_RETURN_STATUS;
  /** The team has received it. */
  isScaned: boolean;
}

export interface ReturnCommission {
  status: RETURN_FEE_STATUS;
  total: Fen;
  applyID: string;
}

/** The fee for a video of a returned package. */
export interface ReturnVideoFeeRecord {
  status: RETURN_FEE_STATUS;
  total: Fen;
  apply_id: string;
}

/** When the server will cancel a return automatically. */
export interface ReturnCancelTask {
  /** What it waits for: 1 the buyer's answer to a refusal, 2 the express number. */
  node: 1 | 2;
  /** 1 waits, 2 handled, 3 cancelled, -1 failed. */
  status: 1 | 2 | 3 | -1;
  invalidTime: number;
}

/** A refund for pieces that the buyer sends back. */
export interface ReturnApply {
  apply: AfterSaleRecord & {
    /** 10 waits, 20 accepted, 30 sent back, 40 in progress, 100 done, -1 cancelled. */
    status: RETURN_APPLY_STATUS;
    reason: string;
    /** The server's spelling. */
    expressNO: string;
  };
  details: { details: ReturnPiece[] }[];
  serviceTeam: DaifaTeam;
  /** Absent where the return costs nothing. */
  commission?: ReturnCommission;
  cancelTask?: ReturnCancelTask;
  tradeIDs: string[];
}

export const returnApply: Lists<ReturnApply> = { details: [{ details: [] }], tradeIDs: orEmpty() };

/** What buyers should know before a return, by site. */
export interface ReturnNoticeEntry {
  /** The site's id, in the server's spelling. */
  sietID: number;
  message: string;
  url: string;
}

/** A piece that the stall doesn't have in stock. */
export interface LackPiece {
  id: string;
  goodsID: number;
  goodsTypeAlias: GOOD_TYPE_ALIAS;
  image: string;
  code: string;
  snapshotName: string;
  color: string;
  size: string;
  count: number;
  price: Fen;
  displayStatus: PACKAGE_GOOD_STATUS;
  predictHasTime: number;
  remark: string;
  /** "0": none. */
  curApplyID: string;
}

export interface LackPackage {
  id: string;
  index: number;
  orderID: string;
  serviceTeamID: number;
  details: LackPiece[];
}

export const lackPackage: Lists<LackPackage> = { details: [] };

/** A piece that the stall expects; the time is 0 when it hasn't given one. */
export interface WaitingDetail {
  id: string;
  /** The server's spelling. */
  exceptedTime: number;
}
