import { orEmpty, type Lists } from '../lists/Lists';
import type { GoodsTypeAlias } from './order';
import type { DaifaTeam } from './team';

/* Money is in fen, times are in Unix seconds. */

interface AfterSaleRecord {
  id: string;
  /** Bills name the refund by this. */
  refundLockID: string;
  total: number;
  description: string;
  serviceTeamID: number;
}

interface AfterSalePiece {
  id: string;
  goodsID: number;
  goodsTypeAlias: GoodsTypeAlias;
  code: string;
  goodsName: string;
  image: string;
  color: string;
  size: string;
  price: number;
  /** Why the team took the piece out. */
  backoffRemark: string;
  remark: string;
}

export interface RefundPiece extends AfterSalePiece {
  /** The state of the piece when the refund began. */
  takeStatus: number;
  isCancel: boolean;
  /** Who took the piece out: 1 the buyer, 2 the team. */
  cancelUserType: number;
  /** 1 waits, 2 on its way back to the stall, 3 done, 4 failed. */
  detailStatus: number;
  /** Why the stall didn't take it back. */
  refuseRemark: string;
}

/** Money back for pieces that were not sent yet. */
export interface RefundApply {
  apply: AfterSaleRecord & {
    /** 1 waits, 2 done, 3 closed by itself. */
    status: 1 | 2 | 3;
    initiateReason: string;
  };
  details: { refundDetails: RefundPiece[] }[];
  tradeIDs: string[];
}

export const refundApply: Lists<RefundApply> = { details: [{ refundDetails: [] }], tradeIDs: orEmpty() };

export interface ReturnPiece extends AfterSalePiece {
  /** The piece of the package. */
  packageDetailID: string;
  realPrice: number;
  /** The review: 1 accepted, 0 refused, -1 taken out by the buyer, -2 by the team; null before it. */
  status: 1 | 0 | -1 | -2 | null;
  /** 0 waits, 1 on its way back to the stall, 2 done, 3 failed. */
  returnStatus: number;
  /** The team has received it. */
  isScaned: boolean;
}

/** 10 unpaid, 20 paid, 30 settled, 40 cancelled. */
export type ReturnFeeStatus = 10 | 20 | 30 | 40;

export interface ReturnCommission {
  status: ReturnFeeStatus;
  total: number;
  applyID: string;
}

/** The fee for filming a returned package. */
export interface ReturnVideoFeeRecord {
  status: ReturnFeeStatus;
  total: number;
  apply_id: string;
}

/** When the server will cancel a return by itself. */
export interface ReturnCancelTask {
  /** What it waits for: 1 the buyer's answer to a refusal, 2 the express number. */
  node: 1 | 2;
  /** 1 waits, 2 handled, 3 cancelled, -1 failed. */
  status: 1 | 2 | 3 | -1;
  invalidTime: number;
}

/** Money back for pieces that the buyer sends back. */
export interface ReturnApply {
  apply: AfterSaleRecord & {
    /** 10 waits, 20 accepted, 30 sent back, 40 in progress, 100 done, -1 cancelled. */
    status: 10 | 20 | 30 | 40 | 100 | -1;
    reason: string;
    /** Spelled so by the server. */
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

/** What to know before a return, by site. */
export interface ReturnNoticeEntry {
  /** The site; spelled so by the server. */
  sietID: number;
  message: string;
  url: string;
}

/** A piece that the stall can't hand out. */
export interface LackPiece {
  id: string;
  goodsID: number;
  goodsTypeAlias: GoodsTypeAlias;
  image: string;
  code: string;
  snapshotName: string;
  color: string;
  size: string;
  count: number;
  price: number;
  displayStatus: number;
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

/** A piece that the stall has promised; the time is 0 when it has not. */
export interface WaitingDetail {
  id: string;
  /** Spelled so by the server. */
  exceptedTime: number;
}
