import type { GoodsDetail, ItemSku } from './goods';

/** A goods as the share screens take it: its record, with what has been loaded beside it. */
export interface SharedGoods extends Partial<GoodsDetail> {
  /** The pictures of the description. */
  desc_img_list?: string[];
  sku?: Pick<ItemSku, 'sku_attribute'>;
  shopInfo?: { shop_id?: number; shop_name?: string; market_name?: string; floor_name?: string; dangkou_no?: string };
}

/** Where a goods goes from the share panel, and the two ways from the upload sheet, which tell no wholesale price. */
export type GoodsShareKind =
  | 'share_wechat_circle'
  | 'share_wechat_friend'
  | 'share_qq'
  | 'share_qq_zone'
  | 'upload_wechat'
  | 'upload_qq';
