import type { GoodsDetail, ItemSku } from './goods';

/** A goods for the share screens: its record, with additionally loaded data. */
export interface SharedGoods extends Partial<GoodsDetail> {
  /** The pictures of the description. */
  desc_img_list?: string[];
  sku?: Pick<ItemSku, 'sku_attribute'>;
  shopInfo?: { shop_id?: number; shop_name?: string; market_name?: string; floor_name?: string; dangkou_no?: string };
}

/** The targets of the share panel, and the two of the upload sheet, whose texts contain no wholesale price. */
export type GoodsShareKind =
  | 'share_wechat_circle'
  | 'share_wechat_friend'
  | 'share_qq'
  | 'share_qq_zone'
  | 'upload_wechat'
  | 'upload_qq';
