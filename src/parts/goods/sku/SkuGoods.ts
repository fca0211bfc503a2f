import type { Yuan } from '@/framework/api/records/money';
import type { Tags } from '@/utils/item/tags';

type Id = number | string;

/** The fields of a goods that the colour-size sheet uses. Rows of lists and the goods page's record both have them. */
export interface SkuGoods {
  gid?: number;
  gid_unique?: string;
  zdid?: number;
  /** Some sources use this name for `zdid`. */
  site_id?: number;
  sid?: number;
  item_title?: string;
  item_no?: string;
  item_pic_url?: string;
  item_price?: Yuan | string;
  item_price_pifa?: Yuan | string;
  shop_name?: string;
  shop_market_id?: number;
  /** A list, or one text joined by ",". */
  shop_service_num?: readonly Id[] | Id;
  hot_level?: number;
  is_available?: number;
  tags?: Tags;
  /** 0: off the shelf. */
  is_show?: number;
  spm?: string;

  // Whether a dropship team serves the stall. Used where the site has no rule of its own.
  out_of_service?: unknown;
  is_exist_team?: unknown;
  is_team_open?: unknown;
  shop_status?: unknown;
}
