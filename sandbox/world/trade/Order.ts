import type { Fen } from '@/framework/api/records/money';
import type { OrderRecord } from '@/framework/api/records/order';
import type { TeamProduct } from '@/framework/api/records/team';
import type {
  APPLY_STATUS,
  GOOD_TYPE_ALIAS,
  PACKAGE_GOOD_STATUS,
  PACKAGE_STATUS,
  POSTAGE_APPLY_STATUS,
} from '@/framework/config/enums/orderStatus';
import type { Account } from '../accounts';
import type { Goods } from '../goods/goods';
import type { Team } from '../teams';

/** The content of a piece: goods in a colour and size, or a gift or box of the team. */
export type Ware = { kind: typeof GOOD_TYPE_ALIAS.good; goods: Goods; color: string; size: string } | TeamWare;
interface TeamWare {
  kind: typeof GOOD_TYPE_ALIAS.gift | typeof GOOD_TYPE_ALIAS.wrapper;
  product: TeamProduct;
}

/** One physical item of an order. */
export interface Piece {
  id: string;
  ware: Ware;
  price: Fen;
  /** The discount on this piece. */
  discount: Fen;
  serviceFee: Fen;
  qcFee: Fen;
  status: PACKAGE_GOOD_STATUS;
  /** When the stall expects new stock. */
  predictHasTime: number;
  remark: string;
  /** When the team collected it at the stall; 0 until then. */
  fetched: number;
  /** The id of the current refund or return; "0": none. */
  applyId: string;
  applyStatus: APPLY_STATUS;
}

export interface Parcel {
  id: string;
  /** Counts from 1 within the order. */
  index: number;
  status: PACKAGE_STATUS;
  pieces: Piece[];
  postage: Fen;
  videoFee: Fen;
  /** Additional postage that the team requests. */
  demand?: { id: string; money: Fen; status: POSTAGE_APPLY_STATUS; until: number };
  /** Refunded to the buyer, not counting refunds of pieces. */
  refundedDifference: Fen;
  returnFee: Fen;
  returnVideoFee: Fen;
  expressNo: string;
  expressCompany: string;
  shipped: number;
  autoReceiptTime: number;
  /** 0 until then. */
  receiptTime: number;
}

/** The buyer's details, as the order stores them. */
type Given = Pick<
  OrderRecord,
  | 'type'
  | 'source'
  | 'sendType'
  | 'expressCompanyName'
  | 'receiver'
  | 'receiverMobile'
  | 'receiveAddress'
  | 'province'
  | 'city'
  | 'district'
  | 'provinceCityDistrict'
  | 'sender'
  | 'senderMobile'
  | 'description'
>;

/** One site's goods, ordered through one team. */
export interface Order extends Given {
  id: string;
  code: string;
  /** The order's number in the buyer's own shop on another platform; empty for orders placed here. */
  outOrderId: string;
  buyer: Account;
  zdid: number;
  team: Team;
  status: OrderRecord['status'];
  createTime: number;
  payTime: number;
  payExpireTime: number;
  latestDeliveryTime: number;
  /** Paid later for additional postage. */
  transferred: Fen;
  /** The trade that paid it. */
  tradeId: string;
  /** The team's notice to the buyer. */
  remark: { text: string; time: number; isRead: boolean };
  parcels: Parcel[];
}
