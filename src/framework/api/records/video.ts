import type { Flag } from './flag';
import type { GoodsRow } from './goods';

/** A goods with its video. */
export interface VideoGoods extends GoodsRow {
  /** The level that is shown, "0" to "4". */
  shop_vip_level: string;
  video_img: string;
  /** Megabytes. */
  video_size: number;
  goods_mobile_url: string;
  favourite_status: Flag;
  video_like_status: Flag;
  video_like_num: number;
}
