import { optional, orEmpty, type Lists } from '../lists/Lists';
import type { Flag } from './flag';
import type { Yuan } from './money';

/** The fields that all goods records have in common. Prices are in yuan. */
interface GoodsFacts {
  gid: number;
  gid_unique: string;
  item_id: number;
  item_title: string;
  item_no: string;
  item_price_pifa: Yuan;
  item_price: Yuan;
  item_price_min_retail: Yuan;
  item_pic_url: string;
  zdid: number;
  sid: number;
  shop_name: string;
  shop_market_name: string;
  shop_market_id: number;
  shop_floor_name: string;
  shop_dangkou_no: string;
  /** 8 marks goods of the discount programme. */
  hot_level: number;
  /** 1: the stall has the goods in stock. */
  is_available: Flag;
  tags: string[];
  is_show: Flag;
  /** 1 on sale, -1 off the shelf. */
  item_status: number;
  is_real_shot: Flag;
  has_video: Flag;
  video_url: string;
  item_extend: { is_video: Flag; recommend: Flag };
  /** "YYYY-MM-DD HH:MM:SS" */
  item_created: string;
  item_cid: number;
  spm: string;
}

/** One goods of a list. */
export interface GoodsRow extends GoodsFacts {
  /** Joined by ";". */
  item_pic_url_list: string;
  /** Joined by ",". */
  shop_service_num: string;
  /**
   * The field marks rows whose stalls may have the discount: `temporary.isPostageDiscountShop` returns which ones do.
   */
  isPostageDiscount: boolean;
  is_pre_sale?: Flag;
  is_flagship_item?: Flag;
  shop_is_gold?: Flag;
  /** The shown level plus 1; videos send the shown level itself, as text. */
  shop_vip_level?: number | string;
}

export const goodsRow: Lists<GoodsRow> = { tags: orEmpty() };

/**
 * A price for a range of counts, in yuan. Tiers are sorted; the first begins with the smallest count that can be
 * ordered.
 */
export interface SupplyChainTier {
  batchSizeFrom: number;
  batchSizeTo: number;
  supplyChainPrice: Yuan;
}

/** One colour and size of a goods. Prices are in yuan. */
export interface SkuLine {
  skuid: number;
  color: string;
  size: string;
  /** Pieces in stock. */
  num: number;
  originalPrice: Yuan;
  pifaPrice: Yuan;
  pic: string;
  supplyChain: SupplyChainTier[];
}

export const skuLine: Lists<SkuLine> = { supplyChain: orEmpty() };

/** The colours and sizes of a goods in the app's own form. */
export interface ItemSku {
  total_num: number;
  /** Absent when the goods has no colours and sizes. */
  items?: ItemSkuLine[];
  /** Distinct values joined by ",". */
  sku_attribute: { colors: string; sizes: string };
}

export interface ItemSkuLine {
  num: number;
  /** Retail price, yuan. */
  price: Yuan;
  /** Wholesale price, yuan. */
  price2: Yuan;
  sku_id: number;
  img_url: string;
  color: string;
  size: string;
  supplyChain: SupplyChainTier[];
}

export interface GoodsMaterial {
  name: string;
  percentage: number;
}

export interface GoodsDetail extends GoodsFacts {
  item_pic_url_list: string[];
  shop_service_num: string[];
  skus: SkuLine[];
  /** "pid:vid:name:value" joined by ";". */
  item_props_name: string;
  /** Joined by ",". */
  item_input_str: string;
  item_tag_colors: string[];
  item_tag_sizes: string[];
  video_img: string;
  /** Megabytes. */
  video_size: number;
  goods_mobile_url: string;
  data_extend: {
    cloudDrive?: { link: string; password: string };
    materials: GoodsMaterial[];
    /** Grams. */
    weight: number;
  };
}

export const goodsDetail: Lists<GoodsDetail> = {
  ...goodsRow,
  item_pic_url_list: orEmpty(),
  shop_service_num: orEmpty(),
  skus: orEmpty([skuLine]),
  item_tag_colors: orEmpty(),
  item_tag_sizes: orEmpty(),
  data_extend: { materials: orEmpty() },
};

export type GoodsSort = 'default' | 'new_desc' | 'price_asc' | 'price_desc' | 'view_count_desc';

/** A sort key of the goods index; earlier keys come first. */
export interface GoodsOrder {
  field: string;
  asc: boolean;
}

/** The parameters that most goods lists accept. Prices are in yuan, bounds included; times in Unix seconds. */
export interface GoodsQuery {
  siteId?: number;
  page?: number;
  pageSize?: number;
  keyword?: string;
  sort?: GoodsSort;
  type?: 'product-list' | 'daily-new' | 'own-shop';
  isShow?: Flag;
  itemStatus?: number[];
  notItemStatus?: number[];
  notShopIsItemShow?: Flag;
  isAvailable?: Flag;
  colors?: string[];
  sizes?: string[];
  marketIds?: string[];
  /** A service that the stall must have. Of `shopServiceNums`, one is enough. */
  shopServiceNum?: number;
  shopServiceNums?: number[];
  newCateIds?: string[];
  cateIds?: string[];
  childIds?: string[];
  piFaPriceGt?: Yuan;
  piFaPriceLt?: Yuan;
  feature?: string[];
  preSelling?: boolean;
  like?: ('buy' | 'follow')[];
  lastNewTime?: number;
  lastNewTimeLte?: number;
  itemCreateGte?: number;
  itemCreateLte?: number;
  isMerge?: boolean;
  filterIsMergeIn?: number[];
  gids?: number[];
  shopIDs?: number[];
  notGid?: number[];
  notSids?: number[];
  /** The server's levels, which are the shown ones plus 1. */
  notShopVipLevel?: number[];
  tags?: string[];
  sourse_cid?: string;
  sourse_sub_cid?: string;
  /** Cursors and seed of the previous page, sent back unchanged. */
  popularitySearchAfter?: string;
  regularSearchAfter?: string;
  randomSeed?: string;
}

/** A node of a site's category tree: top categories contain groups, and groups contain the categories themselves. */
export interface ItemCategory {
  /** -1: the recommended entry. */
  id: number;
  cid: number;
  name: string;
  display_name: string;
  tag_id: number;
  pid?: number;
  img_url?: string;
  items?: ItemCategory[];
}

export const itemCategory: Lists<ItemCategory> = {
  get items() {
    return optional([itemCategory]);
  },
};
