import type { GoodsSort } from './goods';
import type { PageQuery } from './paging';
import type { Yuan } from './money';

/** The filters for the goods that the user follows. Prices are in yuan. */
export interface FollowedGoodsQuery extends PageQuery {
  keyword?: string;
  siteID?: number;
  marketIDs?: number[];
  cIDs?: number[];
  minPrice?: Yuan;
  maxPrice?: Yuan;
  sizes?: string[];
  colors?: string[];
  sort?: GoodsSort | 'video';
  services?: string[];
}

/** The filters for the stalls that the user follows. */
export interface FollowedShopsQuery extends PageQuery {
  keyword?: string;
  services?: string[];
  marketIDs?: number[];
  mainSellers?: string[];
  siteID?: number;
  sort?: 'default' | 'daifa_desc' | 'flagship_desc';
  shopIDs?: number[];
}
