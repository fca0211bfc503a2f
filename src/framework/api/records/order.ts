import type { EOrderPlaceType } from '../../config/enums/orders';
import type {
  APPLY_STATUS,
  GOOD_TYPE_ALIAS,
  ORDER_STATUS,
  PACKAGE_GOOD_STATUS,
  PACKAGE_STATUS,
  POSTAGE_APPLY_STATUS,
} from '../../config/enums/orderStatus';
import { orEmpty, type Lists } from '../lists/Lists';
import type { Fen } from './money';
/*
 * Money is in fen, times are in Unix seconds. Orders, packages, pieces and applications have texts for ids. The states
 * of pieces (`displayStatus`, `batchStatus`, `applyStatus`) are codes of one long table, such as 102 for goods that
 * wait to be fetched.
 */

export interface OrderRecord {
  id: string;
  code: string;
  siteID: number;
  type: EOrderPlaceType;
  /** Where it was placed: "1" on a computer, "2" in the app, others in outside shops. */
  source: string;
  status: ORDER_STATUS;
  serviceTeamID: number;
  payment: Fen;
  discountedPrice: Fen;
  /** What the buyer paid later on. */
  userTransferTotal: Fen;

  createTime: number;
  payTime: number;
  payExpireTime: number;
  latestDeliveryTime: number;

  sendType: number;
  expressCompanyName: string;
  receiver: string;
  receiverMobile: string;
  receiveAddress: string;
  /** Region ids. */
  province: string;
  city: string;
  district: string;
  provinceCityDistrict: string;
  sender: string;
  senderMobile: string;
  description: string;

  /** The team's notice to the buyer. */
  serviceRemark: string;
  isBuyerRead: boolean;
  teamCommentTime: number;
  isSuspendReturning: boolean;
  suspendReturningMsg: string;
  pkgs: PackageRecord[];
}

export interface PackageRecord {
  id: string;
  /** Counts from 1 within the order. */
  index: number;
  orderID: string;
  userID: number;
  /** Absent until the package was paid once; screens show `curStatus`. */
  status?: PACKAGE_STATUS;
  curStatus: PACKAGE_STATUS;

  /** Postage that the team asks for afterwards; 0: none. */
  waitPayFee: Fen;
  postageApplyID: string;
  /** 1 waits, 2 can be paid, 3 paid, 4 closed. */
  postageApplyStatus: POSTAGE_APPLY_STATUS;
  tearUnPayTimeout: number;

  autoReceiptTime: number;
  /** 0 until then. */
  receiptTime: number;
  receiverName: string;
  receiverMobile: string;
  receiverAddress: string;
  /** Empty until it is shipped. */
  expressNo: string;
  expressCompany: string;
  /** JSON text; `whoShip` tells who shipped first: 1 the team, 2 the buyer. */
  extend: string;

  actualTotal: Fen;
  goodsTotal: Fen;
  giftFee: Fen;
  boxTotal: Fen;
  serviceFee: Fen;
  daifaServiceFee: Fen;
  qcFee: Fen;
  actualPostage: Fen;
  daiFaRefundDiffPrice: Fen;
  returnFee: Fen;
  videoFee?: Fen;
  returnVideoFee?: Fen;

  /** Pieces. */
  count: number;
  goodsCount: number;
  giftCount: number;
  boxCount: number;
  sameType: PackageLine[];
}

/** All pieces of one kind, goods, colour and size. */
export interface PackageLine {
  id: string;
  goodsTypeAlias: GOOD_TYPE_ALIAS;
  goodsID: number;
  shopID: number;
  shopName: string;
  shopNo: string;
  siteID: number;
  marketName: string;
  floorName: string;
  code: string;
  snapshotName: string;
  image: string;
  color: string;
  size: string;
  /** Per piece; `realPrice` is what was charged. */
  price: Fen;
  realPrice: Fen;
  detail: SameTypeDetail[];
}

/** The pieces of a line that share a state. */
export interface SameTypeDetail {
  count: number;
  displayStatus: PACKAGE_GOOD_STATUS;
  /** Stands in for `displayStatus` where the buyer picks up. */
  batchStatus: PACKAGE_GOOD_STATUS;
  /** When the stall expects the goods again. */
  predictHasTime: number;
  packageDetailIDs: string[];
  /** The refund or return that runs; "0": none. */
  curApplyID: string;
  applyStatus: APPLY_STATUS;
  remark: string;
  /** Tags of the goods, joined by ",". */
  tag: string;
}

/** One physical piece of a package. */
export interface Piece {
  id: string;
  /** The same for all pieces of a line. */
  sku: string;
  packageID: string;
  goodsID: number;
  goodsTypeAlias: GOOD_TYPE_ALIAS;
  image: string;
  snapshotName: string;
  color: string;
  size: string;
  price: Fen;
  realPrice: Fen;
  batchStatus: PACKAGE_GOOD_STATUS;
  /** 0: no refund or return runs. */
  applyStatus: APPLY_STATUS;
  predictHasTime: number;
  remark: string;
  daifaServiceFee: Fen;
  qcFee: Fen;
  serviceTeamID: number;
}

/** `discount` is what remains to pay. */
export interface FeeAmount {
  original: Fen;
  discount: Fen;
}

/** What the order of one site costs. */
export interface OrderFee {
  siteID: number;
  goodsTotal: FeeAmount;
  qcFee: FeeAmount;
  daifaServiceFee: FeeAmount;
  videoFee: FeeAmount;
  total: FeeAmount;
}

/** A tab of the order list. */
export interface OrderNavItem {
  name: string;
  desc: string;
  index: number;
}

/** What a site tells its buyers before they order. */
export interface SiteOrderNotice {
  isSubmitOrder: boolean;
  /** Goods can be put into the cart. */
  isAddCard: boolean;
  msg: string;
  updatedAt: number;
}

const packageLine: Lists<PackageLine> = { detail: orEmpty([{ packageDetailIDs: orEmpty() }]) };
export const packageRecord: Lists<PackageRecord> = { sameType: orEmpty([packageLine]) };
export const orderRecord: Lists<OrderRecord> = { pkgs: orEmpty([packageRecord]) };
