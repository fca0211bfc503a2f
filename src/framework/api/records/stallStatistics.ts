import type { Yuan } from './money';

/** A stall's days, both included, as "yyyyMMdd". */
export interface StallPeriod {
  shop_id: number;
  start: string;
  end: string;
}

export interface DayTotal {
  log_date: string;
  total: number;
}

/** A goods with how often others have uploaded it. */
export interface UploadedGoods {
  goods_id: number;
  item_pic_url: string;
  item_title: string;
  item_price: Yuan;
  item_no: string;
  num: number;
}

export interface VisitorDay {
  date: string;
  flow: number;
  /** Visitors from adverts. */
  advert_flow: number;
}

export interface StallDay {
  date: string;
  upload_num: number;
  /** Orders through dropship teams, in the server's spelling. */
  daifai_num: number;
  follow_goods_num: number;
  follow_shop_num: number;
}
