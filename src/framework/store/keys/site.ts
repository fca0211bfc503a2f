import type { Receiver, Region } from '@/framework/api/records/address';
import type { FavouriteCate, FirstCate, SecondCate } from '@/framework/api/records/favouriteCate';
import type { ItemCategoryList, MarketGoodsCategory } from '@/framework/api/records/category';
import type { Dictionary, DictionaryLinks, SiteService, StallService } from '@/framework/api/records/dictionary';
import type { Province, Site, SiteCategory } from '@/framework/api/records/site';
import { stateKey } from '../stateKey';

export const siteKeys = {
  SITE_LIST: stateKey<Site[]>('site.list'),
  SITE_LIST_V2: stateKey<Province[]>('site.list_v2'),
  SITE_CURRENT_SITE: stateKey<Site>('site.current'),
  SITE_CART_SITE: stateKey<Site>('site.cart'),
  SITE_HISTORY: stateKey<unknown>('site.history'),
  SITE_CATERORY: stateKey<SiteCategory[]>('site.category'),
  SITE_CATERORY_V2: stateKey<unknown>('site.category_v2'),
  SITE_CATERORY_SELECTED: stateKey<{ cid: string }>('site.category_selected'),
  SITE_LIST_SHOP_FILTER: stateKey<unknown>('site.list_for_shop_filter'),
  DICTIONARY: stateKey<Dictionary>('dictionary'),
  DICTIONARY_SERVICE: stateKey<StallService[]>('dictionary.service'),
  DICTIONARY_SERVICE_BY_SITE: stateKey<Record<number, SiteService[]>>('dictionary.service_by_site'),
  DICTIONARY_MAIN_PRODUCT: stateKey<unknown>('dictionary.main_product'),
  DICTIONARY_ORDER_SON_STATUS: stateKey<unknown>('dictionary.order_son_status'),
  DICTIONARY_COLOR: stateKey<unknown>('dictionary.color'),
  DICTIONARY_SIZE: stateKey<unknown>('dictionary.size'),
  DICTIONARY_PRICE_RANGE: stateKey<unknown>('dictionary.price_range'),
  DICTIONARY_ORDER_RETURN_REASON: stateKey<string[]>('dictionary.order_refund_reason'),
  DICTIONARY_UPLOAD_PLATFORM: stateKey<unknown>('dictionary.onekey_type'),
  DICTIONARY_VIDEO_OPEN_SITE: stateKey<number[]>('dictionary.video_open_site'),
  DICTIONARY_FEATURE: stateKey<unknown>('dictionary.feature'),
  DICTIONARY_LINKS: stateKey<DictionaryLinks>('dictionary.links'),
  DICTIONARY_LIVE_SOCKET: stateKey<unknown>('dictionary.live_socket_url'),
  AREA_PROVINCE_LIST: stateKey<Region[]>('area.province_list'),
  AREA_CITY_DATA: stateKey<Record<string, Region[]>>('area.city_data'),
  AREA_DISTRICT_DATA: stateKey<Record<string, Region[]>>('area.district_data'),
  TEMP_ADDRESS: stateKey<Receiver>('area.temp_address'),
  CATE_USER_FAVOURITE: stateKey<FavouriteCate[]>('cate.second_cate.user_favourite'),
  CATE_LIST_SECOND: stateKey<SecondCate[]>('cate.second_cate.list'),
  CATE_LIST_SECOND_HOME: stateKey<SecondCate[]>('cate.second_cate_home.list'),
  CATE_LIST_FIRST: stateKey<FirstCate[]>('cate.first_cate.list'),
  CATE_ITEM_CATEGORY: stateKey<Record<number, Pick<ItemCategoryList, 'items'>>>('cate.item_category'),
  CATE_ITEM_SUBCATEGORY:
    stateKey<Record<string, Readonly<Record<number, readonly MarketGoodsCategory[]>>>>('cate.item_subcategory'),
};
