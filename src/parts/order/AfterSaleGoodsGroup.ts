import type { Fen } from '../../framework/api/records/money';
import type { GOOD_TYPE_ALIAS } from '../../framework/config/enums/orderStatus';

/** Pieces of a refund or return that are alike. */
export interface AfterSaleGoodsGroup {
  /** Tells the groups of a list apart. */
  sku: string;
  goodsTypeAlias: GOOD_TYPE_ALIAS;
  image: string;
  snapshotName: string;
  color: string;
  size: string;
  /** What was charged for a piece. */
  price: Fen;
  ids: string[];
  statusText?: string;
  remark?: string;
  /** It was taken out already. */
  isCancel?: boolean;
}
