import type { Fen } from '../../../src/framework/api/records/money';
import type { OrderRecord } from '../../../src/framework/api/records/order';
import type { TeamProduct } from '../../../src/framework/api/records/team';
import type {
  APPLY_STATUS,
  GOOD_TYPE_ALIAS,
  PACKAGE_GOOD_STATUS,
  PACKAGE_STATUS,
  POSTAGE_APPLY_STATUS,
} from '../../../src/framework/config/enums/orderStatus';
import type { Account } from '../accounts';
import type { Goods } from '../goods/goods';
import type { Team } from '../teams';

/** What a piece is: goods in a colour and size, or a gift or box of the team. */
export type Ware = { kind: typeof GOOD_TYPE_ALIAS.good; goods: Goods; color: string; size: string } | TeamWare;
interface TeamWare {
  kind: typeof GOOD_TYPE_ALIAS.gift | typeof GOOD_TYPE_ALIAS.wrapper;
  product: TeamProduct;
}

/** One physical thing of an order. */
export interface Piece {
  id: string;
  ware: Ware;
  price: Fen;
  /** What was taken off it. */
  discount: Fen;
  serviceFee: Fen;
  qcFee: Fen;
  status: PACKAGE_GOOD_STATUS;
  /** When the stall expects the goods again. */
  predictHasTime: number;
  remark: string;
  /** When the team took it from the stall; 0 until then. */
  fetched: number;
  /** The refund or return that runs; "0": none. */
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
  /** More postage that the team asks for. */
  demand?: { id: string; money: Fen; status: POSTAGE_APPLY_STATUS; until: number };
  /** What went back to the buyer, without refunds of pieces. */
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

/** What the buyer gave for it, as it stays on the order. */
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
  /** Its number in the buyer's own shop elsewhere; empty for orders placed here. */
  outOrderId: string;
  buyer: Account;
  zdid: number;
  team: Team;
  status: OrderRecord['status'];
  createTime: number;
  payTime: number;
  payExpireTime: number;
  latestDeliveryTime: number;
  /** Paid later on, for more postage. */
  transferred: Fen;
  /** The trade that paid it. */
  tradeId: string;
  /** The team's notice to the buyer. */
  remark: { text: string; time: number; isRead: boolean };
  parcels: Parcel[];
}
