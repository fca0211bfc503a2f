import { orEmpty, type Lists } from '../lists/Lists';
/*
 * Money is in fen, times are in Unix seconds. Orders, packages, pieces and applications have texts for ids. The states
 * of pieces (`displayStatus`, `batchStatus`, `applyStatus`) are codes of one long table, such as 102 for goods that
 * wait to be fetched.
 */

/** 0 unpaid, 2 paid, 3 paid but not packed yet, 50 success, -21 cancelled, -22 timed out. */
export type OrderStatus = 0 | 2 | 3 | 50 | -21 | -22;

/** 1 unpaid, 2 paid, 4 shipped, 7 closed, 8 refund, 16 return, 32 success, -21 cancelled, -22 timed out. */
export type PackageStatus = 1 | 2 | 4 | 7 | 8 | 16 | 32 | -21 | -22;

/** 1 placed by hand, 2 imported, 6 picked up by the buyer. */
export type OrderPlaceType = 1 | 2 | 6;

export type GoodsTypeAlias = 'Goods' | 'Gift' | 'Box' | 'Express';

export interface OrderRecord {
  id: string;
  code: string;
  siteID: number;
  type: OrderPlaceType;
  /** Where it was placed: "1" on a computer, "2" in the app, others in outside shops. */
  source: string;
  status: OrderStatus;
  serviceTeamID: number;
  payment: number;
  discountedPrice: number;
  /** What the buyer paid later on. */
  userTransferTotal: number;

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
  status?: PackageStatus;
  curStatus: PackageStatus;

  /** Postage that the team asks for afterwards; 0: none. */
  waitPayFee: number;
  postageApplyID: string;
  /** 1 waits, 2 can be paid, 3 paid, 4 closed. */
  postageApplyStatus: number;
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

  actualTotal: number;
  goodsTotal: number;
  giftFee: number;
  boxTotal: number;
  serviceFee: number;
  daifaServiceFee: number;
  qcFee: number;
  actualPostage: number;
  daiFaRefundDiffPrice: number;
  returnFee: number;
  videoFee?: number;
  returnVideoFee?: number;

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
  goodsTypeAlias: GoodsTypeAlias;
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
  price: number;
  realPrice: number;
  detail: SameTypeDetail[];
}

/** The pieces of a line that share a state. */
export interface SameTypeDetail {
  count: number;
  displayStatus: number;
  /** Stands in for `displayStatus` where the buyer picks up. */
  batchStatus: number;
  /** When the stall expects the goods again. */
  predictHasTime: number;
  packageDetailIDs: string[];
  /** The refund or return that runs; "0": none. */
  curApplyID: string;
  applyStatus: number;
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
  goodsTypeAlias: GoodsTypeAlias;
  image: string;
  snapshotName: string;
  color: string;
  size: string;
  price: number;
  realPrice: number;
  batchStatus: number;
  /** 0: no refund or return runs. */
  applyStatus: number;
  predictHasTime: number;
  remark: string;
  daifaServiceFee: number;
  qcFee: number;
  serviceTeamID: number;
}

/** `discount` is what remains to pay. */
export interface FeeAmount {
  original: number;
  discount: number;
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
