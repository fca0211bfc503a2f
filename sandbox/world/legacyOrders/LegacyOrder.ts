import type { LegacyOrderStatus } from '@/framework/api/records/legacyOrder';
import type { Fen } from '@/framework/api/records/money';
import type { Account } from '../accounts';
import type { Goods } from '../goods/goods';
import type { Team } from '../teams';

/** The status of a line of an older order. */
export const lineStatus = {
  unpaid: 0,
  toFetch: 2,
  fetching: 4,
  fetched: 6,
  outOfStock: 8,
  exchanging: 10,
  sent: 12,
  refunding: 14,
  refundRefused: 15,
  refunded: 16,
  returnAsked: 18,
  returnAgreed: 19,
  returning: 20,
  returnRefused: 21,
  returned: 22,
  received: 50,
  cancelled: -20,
} as const;

/** The status of an application that its buyer has withdrawn, or that has expired. */
export const WITHDRAWN = -999;

export type LegacyWare =
  | { kind: 'goods'; goods: Goods; color: string; size: string }
  | { kind: 'gift' | 'wrap'; name: string; picture: string };

export interface LegacyLine {
  id: string;
  ware: LegacyWare;
  price: Fen;
  amount: number;
  status: number;
}

/** An order of the earlier order system, with its own rules. */
export interface LegacyOrder {
  id: string;
  buyer: Account;
  zdid: number;
  /** Some very old ones have none. */
  team?: Team;
  /** The status without regard to refunds. */
  status: LegacyOrderStatus;
  lines: LegacyLine[];
  /** Per piece of goods. */
  serviceFee: Fen;
  checkFee: Fen;
  postage: Fen;
  takesGiftsBack: boolean;
  expressNo: string;
  /** Unix seconds; 0 until then. */
  shipped: number;
  /** When it counts as received by itself. */
  receiptDue: number;
  isDelayed: boolean;
}

export interface CountedFee {
  amount: number;
  price: Fen;
}

/** The refund, by what was paid for. */
export interface LegacyFees {
  goods: CountedFee;
  gift: CountedFee;
  wrap: CountedFee;
  service: Fen;
  check: Fen;
  express: Fen;
  total: Fen;
}

export interface LegacyReasons {
  reason: string;
  mark: string;
  vouchers: string[];
}

export interface LegacyApplication extends LegacyReasons {
  id: string;
  kind: 'refund' | 'return';
  order: LegacyOrder;
  /** Each line with its status before the application. */
  lines: { line: LegacyLine; before: number }[];
  status: number;
  refusal: string;
  isSecondTry: boolean;
  expressNo: string;
  /** When the goods went back. */
  sent: number;
  /** When it expires; 0: never. */
  until: number;
  /** The final refund. */
  paid?: LegacyFees;
  /** Counts the changes, so that an action scheduled before one of them does nothing. */
  version: number;
}
