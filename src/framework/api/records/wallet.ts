import type { CERTIFICATION_STATUS, WITHDRAW_ORDER_STATUS } from '@/framework/config/enums/orders';
import { orEmpty, type Lists } from '../lists/Lists';
import type { Flag } from './flag';
import type { Fen, Yuan } from './money';

/* Money is in fen, times are in Unix seconds, except in the old bills. */

/** A transaction of the wallet. */
export interface BillItem {
  id: string;
  /** Negative for outgoing money. */
  money: Fen;
  freezeMoney: Fen;
  /** The wallet's balance afterwards. */
  balance?: Fen;
  businessID: string;
  type: string;
  content: string;
  sourceRequestContent: string;
  created: number;
}

/** A page of bills, or the bills of one refund within a trade. */
export interface BillQuery {
  businessID?: string;
  type?: string;
  page?: number;
  pageSize?: number;
  tradeID?: string;
  /** The refund locks. */
  sourceRequestIDS?: string[];
}

/** A bill from before the wallet existed. */
export interface BillItemDeprecate {
  id: number;
  /** "paid", "charge", "withdrawal", "refund", "trans_out" or "order_income". */
  type: string;
  title: string;
  order_id: string;
  /** Negative for outgoing money. */
  how_many: Yuan;
  /** Begins with "YYYY-MM-DD". */
  created_at: string;
  mark: string;
}

/** A choice of the old bills' filter. */
export interface BillFilterDeprecate {
  value: string;
  name: string;
}

export interface WithdrawAccount {
  id: string;
  type: '支付宝';
  account: string;
  name: string;
  isDefault: Flag;
}

/** The limits and the fee of a withdrawal; 0 means no limit. */
export interface WithdrawRule {
  id: string;
  withdrawAccountType: string;
  minMoney: Fen;
  maxMoney: Fen;
  feePercent: number;
  feeCap: Fen;
}

export interface WithdrawOrder {
  id: string;
  money: Fen;
  created: number;
  /** 1 unpaid, 2 success, 3 cancelled, 4 closed, 5 under review, 6 processing. */
  status: WITHDRAW_ORDER_STATUS;
  remark: string;
}

export interface WithdrawTotals {
  approvalMoney: Fen;
  finishMoney: Fen;
  /** The largest single withdrawal, and the total, without a certification. */
  identityAuthMaxMoney: Fen;
  identityAuthTotalMoney: Fen;
}

/** A transfer outside the app that a buyer reports. */
export interface OfflineChargeRecord {
  inName: string;
  inAccount: string;
  outPhone: string;
  /** The six-digit code that the buyer wrote into the transfer. */
  outName: string;
  /** The order it pays. */
  outAccount: string;
  money: Fen;
}

export interface ChargeRecord {
  id: string;
  /** 2 verified, 5 waiting for verification. */
  status: number;
  outAccount: string;
}

export interface CertificationFile {
  /** 1 front of the ID card, 2 its back, 3 the card held in hand, 4 business licence. */
  type: 1 | 2 | 3 | 4;
  fileName: string;
  fileSuffix: string;
  domain: string;
}

/**
 * The certification form of a person or an enterprise; for an enterprise, `realName` and `idCard` are the legal
 * person's.
 */
export interface CertificationForm {
  /** 0 personal, 1 enterprise. */
  type: 0 | 1;
  realName: string;
  idCard: string;
  registrationNo?: string;
  enterpriseName?: string;
  file: CertificationFile[];
}

export interface CertificationRecord extends Required<CertificationForm> {
  /** Absent when there is none of the kind. */
  id?: string;
  status: CERTIFICATION_STATUS;
  /** Why it was refused. */
  reason: string;
}

export const certificationRecord: Lists<CertificationRecord> = { file: orEmpty() };
