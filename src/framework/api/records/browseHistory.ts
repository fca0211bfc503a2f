import type { Lists } from '../lists/Lists';
import type { Yuan } from './money';
/** A goods in the user's browsing history. Prices are in yuan. */
export interface BrowsedGoods {
  id: number;
  goods_id: number;
  date: number;
  item_no: string;
  item_title: string;
  item_pic: string;
  item_price_pifa: Yuan;
  title: string;
  img: string;
  price2: Yuan;
}

export interface BrowsedDay {
  /** 20250131 */
  date: number;
  /** The day's label. */
  tab: string;
  items: BrowsedGoods[];
}

export const browsedDay: Lists<BrowsedDay> = { items: [] };
