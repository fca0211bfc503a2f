import type { Advert } from '@/framework/api/records/advert';
import type { GoodsRow } from '@/framework/api/records/goods';

/**
 * The state of a goods page except for the goods record, which is in the Store, see `goodsDetailKey`. The page passes
 * each block its part as properties: the record as `data` or `itemInfo`, the rest by the names below. Blocks that act
 * after they were rendered read the current record by their `storeKey`.
 */
export interface GoodsPage {
  /** Shows an error page. The next two flags give the reason if it isn't the network. */
  isFailed: boolean;
  isGoodsNotExist: boolean;
  /** There is no such stall, or it hides its goods. */
  isShopDetailFailed: boolean;
  /** Loading failed, so the stored goods of an earlier visit are shown. */
  isCached: boolean;
  /** Everything below the title is loaded. It is shown at once, because single parts would move each other. */
  isComplete: boolean;
  /** Off the shelf. */
  isInvailed: boolean;
  /** What the stall takes off an order, yuan. */
  discount: number;
  /** The goods' site waives the dropship fee. */
  isFreeFee: boolean;
  isPostageDiscount: boolean;
  /** Rows of "宝贝参数"; absent until they are known. */
  itemSpecList?: ItemSpec[];
  serviceItems: ServiceItem[];
  /** Both texts are empty when there is none. */
  cloudDiskInfo?: CloudDisk;
  adBanners: Advert[];
  adTrains: GoodsRow[];
}

export const emptyPage: GoodsPage = {
  isFailed: false,
  isGoodsNotExist: false,
  isShopDetailFailed: false,
  isCached: false,
  isComplete: false,
  isInvailed: false,
  discount: 0,
  isFreeFee: false,
  isPostageDiscount: false,
  serviceItems: [],
  adBanners: [],
  adTrains: [],
};

export interface ItemSpec {
  attr_name: string;
  attr_value: string;
}

export interface ServiceItem {
  value?: number | string;
  title: string;
  desc: string;
}

export interface CloudDisk {
  link: string;
  password: string;
}
