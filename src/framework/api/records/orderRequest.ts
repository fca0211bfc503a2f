import type { EOrderPlaceType } from '@/framework/config/enums/orders';
import type { GOOD_TYPE_ALIAS } from '@/framework/config/enums/orderStatus';
import type { PageQuery } from './paging';

/** One goods, gift or box to order. */
export interface OrderCreateLine {
  goodsID: number;
  goodsTypeAlias: Exclude<GOOD_TYPE_ALIAS, 'Express'>;
  count: number;
  size?: string;
  color?: string;
  /** The services chosen for this line, joined by ",". */
  tags?: string;
  spm?: string;
}

/** The order of one site. Sender and receiver are absent where the buyer picks up. */
export interface OrderCreateItem {
  /** Absent for an address that is used only once. */
  addressID?: string;
  /** Region ids. */
  province?: string;
  city?: string;
  district?: string;
  receiver?: string;
  receiverMobile?: string;
  receiveAddress?: string;
  sender?: string;
  senderMobile?: string;
  serviceTeamID: number;
  siteID: number;
  /** 0 where the buyer picks up. */
  sendType: number;
  /** A postage template. */
  expressID: number;
  description: string;
  source: '2';
  type: EOrderPlaceType;
  requireVideo: boolean;
  detail: OrderCreateLine[];
}

/** The data from which the price of one site's order is calculated. */
export interface OrderFeeItem {
  serviceTeamID: number;
  siteID: number;
  source: '2';
  type: EOrderPlaceType;
  detail: Required<Omit<OrderCreateLine, 'spm'>>[];
}

/** The orders of a tab, or those found by one of the search fields. */
export interface OrderQuery extends PageQuery {
  /** The key of a tab. */
  type: string;
  platform: 'app';
  hasLack?: boolean;
  hasPayTheDifference?: boolean;
  orderID?: string;
  orderCode?: string;
  receiver?: string;
  receiverMobile?: string;
  expressNo?: string;
  itemNo?: string;
  outOrderID?: string;
}
