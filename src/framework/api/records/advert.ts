import { orEmpty, type Lists } from '../lists/Lists';
import type { Flag } from './flag';
import type { Yuan } from './money';

/** One advert of a placement. */
export interface Advert {
  id: number;
  /** The picture. */
  resource_url: string;
  /** What a press opens: 10 the link, 20 goods, 30 a stall, 40 the markets, 60 the user. Sent as number or text. */
  target_type: number | string;
  title: string;
  link: string;
  goods_id: number;
  shop_id: number;
  /** "0": every site. */
  site_id: number;
  keywords: string;
  status: number;
  spm: string;
}

/** An advert card between the goods of a list. */
export interface PromoteItem {
  id: number;
  resource_url: string;
  target_type: number;
  link: string;
  gid?: number;
  goods_id?: number;
  shop_id: number;
  spm: string;
}

/** Goods that an advert rule puts into a list; its fields are named as in adverts, not as in goods rows. */
export interface RuleAdvertGoods {
  goods_id: number;
  gid_unique: string;
  zdid: number;
  shop_id: number;
  item_title: string;
  item_price_pifa: Yuan;
  shop_item_user_nick: string;
  shop_qq: string;
  shop_name: string;
  market_name: string;
  floor_name: string;
  shop_dangkou_no: string;
  hot_level: number;
  is_show: Flag;
  item_no: string;
  item_id: number;
  img: string[];
  item_created: string;
  itemcat_name: string;
  itemcat_id: number;
}

const ruleAdvertGoods: Lists<RuleAdvertGoods> = { img: orEmpty() };

export interface RuleAdverts {
  rule_id: number | string;
  rule_name: string;
  items: RuleAdvertGoods[];
}

export const ruleAdverts: Lists<RuleAdverts> = { items: [ruleAdvertGoods] };

export type AdvertPlacement =
  | 'start.up'
  | 'spread-banner'
  | 'activity-banner'
  | 'banner'
  | 'TS'
  | 'SLSJ'
  | 'JFDH'
  | 'top.baoyou.app'
  | 'user.banner'
  | 'shop.center.banner'
  | 'factory.ZGCLB';

export interface AdvertQuery {
  title: AdvertPlacement;
  /** "0": every site. */
  site_id: number;
  page_type?: 'app';
  itemcat_id?: number;
  status?: '1';
  page?: number;
  pageSize?: number;
  shuffle?: boolean;
}

/** A page that shows goods of one theme. */
export interface SpecialTopic {
  id: number;
  img: string;
  url: string;
  title: string;
  /** Views. */
  check_num: number;
}
