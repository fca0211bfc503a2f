import { orEmpty, type Lists } from '../lists/Lists';
import type { Flag } from './flag';
import { goodsRow, type GoodsOrder, type GoodsQuery, type GoodsRow, type GoodsSort } from './goods';
import type { Yuan } from './money';

/** `GoodsQuery` with the parameters that only the goods index supports. */
export interface GoodsIndexQuery extends GoodsQuery {
  customOrder?: GoodsOrder[];
  isRandom?: 1;
  isFail?: Flag;
  /** Goods of these stalls may come from other sites. */
  filterBoolShould?: { shopIDs: number[] };
  prefixItemNo?: string;
}

/** The parameters of a goods search, as its screen stores them. Several values are a list, or a text joined by ",". */
export interface GoodsSearchParams {
  site_id?: number;
  page?: number;
  page_size?: number;
  keyword?: string;
  type?: GoodsQuery['type'];
  /** A sort key of the server, or "video" or "spot". */
  sort?: string;
  cateIds?: string[];
  new_cate_id?: number | string;
  like?: string | string[];
  size?: string | string[];
  color?: string | string[];
  service?: string | string[];
  market_ids?: string | string[];
  feature?: string | string[];
  /** Yuan, as the user has typed it. */
  price_egt?: Yuan | string;
  price_elt?: Yuan | string;
  /** Merges similar goods of one stall. */
  ml?: number | boolean;
  gid?: number | string;
  /** Unix seconds. */
  new_time_start?: number | string;
  new_time_end?: number | string;
  sourse_cid?: string;
  sourse_sub_cid?: string;
  notShopVipLevel?: number[];
  /** Cursors and seed of the previous page. */
  popularitySearchAfter?: string;
  regularSearchAfter?: string;
  randomSeed?: string;
}

/** The older goods search: lists are texts joined by ",", prices are in yuan, times in Unix seconds. */
export interface GoodsListQuery {
  site_id?: number;
  page: number;
  page_size?: number;
  type?: 'daily-new';
  keyword?: string;
  /** Goods ids. */
  gid?: number | string;
  cate_id?: number | string;
  new_cate_id?: number | string;
  /** Live rooms say which of the two levels `new_cate_id` is of. */
  currentParentId?: number | string;
  currentSubId?: number | string;
  sort?: string;
  like?: string;
  color?: string;
  size?: string;
  service?: string;
  market_ids?: string;
  feature?: string;
  /** 1: merges similar goods of one stall. */
  ml?: Flag;
  price_egt?: Yuan | '';
  price_elt?: Yuan | '';
  sourse_cid?: string;
  sourse_sub_cid?: string;
  new_time_start?: number | string;
  new_time_end?: number | string;
}

export interface SameTitleQuery {
  page: number;
  siteId: number;
  itemTitle: string;
  sort: GoodsSort | '';
  isMerge: boolean;
  cateIds: string[];
  colors: string[];
  sizes: string[];
  feature: string[];
  marketIds: string[];
  like: string[];
  shopServiceNums: number[];
  itemCreateGte?: number;
  itemCreateLte?: number;
  piFaPriceGt?: Yuan;
  piFaPriceLt?: Yuan;
}

/** The parameters of a stall's own goods list. */
export interface ShopGoodsListQuery {
  page?: number;
  pageSize?: number;
  keyWord?: string;
  sid?: number;
  sortType: 'default' | 'newDesc' | 'pifaPriceAsc' | 'pifaPriceDesc' | 'orderNumDesc' | 'videoDesc';
  isVideo?: Flag;
  mainCateNameKeyWord?: string;
  cateID?: number;
  shopCidStrArr?: string[];
  isMerge?: boolean;
  itemStatus?: number[];
  itemCreateGte?: number;
}

/** A goods in its stall's list. */
export interface ShopGoodsRow extends GoodsRow {
  /** "YYYY-MM-DD HH:MM:SS" */
  new_time: string;
  mtsp_hot_level: number;
}

/** A stall owner's own goods: a page of them, or single ones by `gids`. */
export interface ShopManagedGoodsQuery {
  shopId: number;
  gids?: number[];
  page?: number;
  pageSize?: number;
  itemStatus?: number[];
  sort?: 'new_desc';
  type?: 'own-shop';
  /** 1: out of stock. */
  stockStatus?: Flag;
  feature?: string[];
  isShowcaseRecommend?: boolean;
  prefixItemNo?: string;
}

/** A goods as its stall owner manages it. Prices are in yuan. */
export interface ShopManagedGoods {
  gid: number;
  gid_unique: string;
  item_no: string;
  item_title: string;
  item_pic_url: string;
  /** 1 on sale, -1 off the shelf. */
  item_status: number;
  /** 1: prices can't be edited. */
  item_type: number;
  /** 1: out of stock. */
  stock_status: Flag;
  /** Whether it is pinned to the top, and whether it is in the showcase. */
  item_extend: { recommend: Flag; showcase: Flag };
  lowestPrice: Yuan;
  item_price: Yuan;
  item_created: string;
  item_delist_time: string;
}

/** Colours and sizes that have recently been out of stock. */
export interface OutOfStockState {
  color: string;
  size: string;
  /** Missing pieces in the last seven days. */
  count: number;
  /** A date; empty when it isn't known. */
  predictTime: string;
}

export interface GoodsDetailQuery {
  /** Or its `gid_unique`. */
  goodsID: number | string;
  spm?: string;
  channel?: string;
  /** The install id. */
  terminalID: string;
  /** "3" iOS, "4" Android. */
  portal?: '3' | '4';
  page?: 'detail';
}

export interface GoodsByIdQuery {
  gids?: number[];
  /** The ids that an aggregate request inserts. */
  gidArr?: number[];
  page?: number;
  pageSize?: number;
  isRefresh?: boolean;
  /** Includes goods off the shelf. */
  isSoftDelete?: boolean;
  itemStatus?: number[];
  isShow?: Flag;
}

export interface SupplyChainQuery {
  siteID: number;
  page: number;
  pageSize: number;
  keyword?: string;
  order?: 'default' | 'new_desc' | 'price_asc' | 'price_desc';
  materialIDs?: number[];
  gramWeights?: number[];
  isFilterVIP?: 1;
}

export interface WaterfallQuery {
  popularitySearchAfter?: string;
  regularSearchAfter?: string;
  search: GoodsIndexQuery;
}

interface WaterfallStream {
  items: GoodsRow[];
  /** The cursor for the next page. */
  lastID: string;
  pageSize: number;
}

/** Two streams that are shown as one list. */
export interface GoodsWaterfall {
  popularity: WaterfallStream;
  regular: WaterfallStream;
}

/** One of the two streams may have ended before the other. */
export const goodsWaterfall: Lists<GoodsWaterfall> = {
  popularity: { items: orEmpty([goodsRow]) },
  regular: { items: orEmpty([goodsRow]) },
};
