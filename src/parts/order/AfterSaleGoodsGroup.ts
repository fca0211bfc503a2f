import type { Fen } from '@/framework/api/records/money';
import type { GOOD_TYPE_ALIAS } from '@/framework/config/enums/orderStatus';

/** Identical pieces of a refund or return. */
export interface AfterSaleGoodsGroup {
  /** Identifies the group in a list. */
  sku: string;
  goodsTypeAlias: GOOD_TYPE_ALIAS;
  image: string;
  snapshotName: string;
  color: string;
  size: string;
  /** The price that was charged for a piece. */
  price: Fen;
  ids: string[];
  statusText?: string;
  remark?: string;
  /** The group was removed from the request. */
  isCancel?: boolean;
}
