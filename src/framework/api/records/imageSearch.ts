import { orEmpty, type Lists } from '../lists/Lists';
import { goodsRow, type GoodsRow } from './goods';
import type { Yuan } from './money';

export type ImageSearchSort = 'default' | 'new_desc' | 'price_asc' | 'price_desc' | 'score_desc';

/** A search by picture, sent as an address in `picUrl` or as bare Base64 in `pic`. Prices are in yuan. */
export interface ImageSearchQuery {
  page: number;
  pageSize: number;
  siteID?: number;
  picUrl?: string;
  pic?: string;
  /** The searched part in pixels: "x1,x2,y1,y2". */
  region?: string;
  type?: 'all' | 'accurate';
  sort?: ImageSearchSort;
  shopServiceNums?: number[];
  cateIds?: number[];
  sizes?: string[];
  colors?: string[];
  piFaPriceGt?: Yuan;
  piFaPriceLt?: Yuan;
  isMerge?: boolean;
  marketIds?: string[];
  like?: ('buy' | 'follow')[];
  feature?: string[];
  /** From the previous answer: the server needn't analyse the picture again. */
  cacheKey: string;
}

export interface ImageSearchGoods extends Omit<GoodsRow, 'shop_service_num'> {
  shop_service_num: string[];
  shop_vip_level: number;
  image_search_score?: number;
}

const imageSearchGoods: Lists<ImageSearchGoods> = { ...goodsRow, shop_service_num: orEmpty() };

export interface ImageSearchResult {
  items: ImageSearchGoods[];
  total: number;
  cacheKey: string;
  /** The positions of goods in the picture, each "x1,x2,y1,y2" in pixels. */
  regions: string[];
}

export const imageSearchResult: Lists<ImageSearchResult> = { items: [imageSearchGoods], regions: orEmpty() };
