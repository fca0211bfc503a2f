import type { HelpInfo } from '../api/records/account';
import type { Receiver, Region } from '../api/records/address';
import type { Advert } from '../api/records/advert';
import type { AppFeConfig } from '../api/records/appConfig';
import type { CartInfo, CartShop, ConfirmGoods, StallDiscounts } from '../api/records/cart';
import type { ItemCategoryList, MarketGoodsCategory } from '../api/records/category';
import type { Dictionary, DictionaryLinks, SiteService, StallService } from '../api/records/dictionary';
import type { GoodsRow, ItemCategory } from '../api/records/goods';
import type { GoodsSearchParams } from '../api/records/goodsSearch';
import type { LegacyOrderNav } from '../api/records/legacyOrder';
import type { UnsentMessage } from '../api/records/chat';
import type { CustomerServiceUrls, MsgCaption } from '../api/records/notice';
import type { PointsInfo } from '../api/records/points';
import type { OrderNavItem } from '../api/records/order';
import type { NewsShop } from '../api/records/post';
import type { OwnStall, OwnStallRow, StallApplicationRow, StoredShopApplication } from '../api/records/seller';
import type { Province, Site, SiteCategory } from '../api/records/site';
import type { Market } from '../api/records/stall';
import type { OnekeySetting } from '../api/records/upload';
import type { LoginAccount, UserCount, UserInfo, WithdrawState } from '../api/records/user';
import type { BillFilterDeprecate, WithdrawAccount } from '../api/records/wallet';
import { stateKey } from './stateKey';

export type TabName = 'home' | 'market' | 'notification' | 'cart' | 'user';

/**
 * Every named place in the state tree, with the type of what lies there. The paths are part of the stored format:
 * keep their spelling. A place whose type is still `unknown` gets it with the first screen that uses it.
 */
export const STATEKEYS = {
  // application
  APP_VERSION: stateKey<string>('application.version'),
  APP_FECONFIG: stateKey<AppFeConfig>('application.feconfig'),

  // globals
  IS_WIFI_NETWORK: stateKey<boolean>('globals.is_wifi_network'),
  IS_CELLULAR_NETWORK: stateKey<boolean>('globals.is_cellular_netword'),
  IS_NONE_NETWORK: stateKey<boolean>('globals.is_none_netword'),
  PLAY_VIDEO_AUTO_IN_WIFI: stateKey<boolean>('globals.networkingLimit.video'),
  GUIDANCE_INFO: stateKey<Record<string, unknown>>('globals.guidance'),
  WEBVIEW_USER_AGENT: stateKey<string>('globals.webview_user_agent'),
  UNIQUE_ID: stateKey<string>('globals.unique_id'),
  APP_LAST_VERSION: stateKey<string>('globals.last_version'),
  POSITION_SWITCH: stateKey<'off' | 'on'>('globals.position_switch'),
  PERSONAL_SWITCH: stateKey<boolean>('globals.personal_switch'),
  PERSONAL_POSITION: stateKey<unknown>('globals.personal_position'),
  DISABLE_SSL_VERIFY: stateKey<boolean>('globals.disable_ssl_verify'),
  GLOBAL_SCREEN_FULL_HEIGHT: stateKey<number>('globals.screenFullHeight'),
  GLOBAL_POPOVER_VISIBLE: stateKey<boolean>('globals.popover_visible'),
  GLOBAL_TRACK_ID: stateKey<string>('globals.tid'),
  VIDEO_PLAY_COMPATIBLE: stateKey<boolean>('globals.video_play_compatible'),
  APP_STATE: stateKey<'active' | 'background' | 'inactive'>('globals.app_state'),
  TECENT_IM_OPTIONS: stateKey<{ SDKAppID: number }>('globals.tencent_options'),

  // temp
  LOGIN_ACCOUNT: stateKey<LoginAccount>('temp.account'),
  TEMP_PRIVACY_NOTICE: stateKey<{ accept: boolean; time: Date }>('temp.notice.privacy'),
  TEMP_APPLET_NOTICE: stateKey<{ opened?: boolean; time?: Date }>('temp.notice.applet'),
  TEMP_PASS_BY_GUIDANCE_NOTICE: stateKey<boolean>('temp.notice.pass_by_guidance'),
  TEMP_MAJOR_CUSTOMER_SERVICE_NOTICE: stateKey<unknown>('temp.notice.major_customer_service'),
  TEMP_DAIFA_NOTICES: stateKey<Record<string, { content: string; createdAt: number }>>('temp.notice.daifa_notices'),
  TEMP_TRANSPORT_BALANCE_NOTICE: stateKey<boolean>('temp.notice.transport_balance'),
  TEMP_SELECTED_LIKE_CATEGORY: stateKey<unknown>('temp.user.like_cate'),
  TEMP_USER_TEMP_ADDRESSES: stateKey<Receiver[]>('temp.user.temp_addresses'),
  TEMP_USER_CANCELLATION_REASON: stateKey<string>('temp.user.cancellation_reason'),

  // notice
  NOTICE_READED: stateKey<string[]>('notice.readed'),
  NOTICE_PROMOTE: stateKey<{ id: number | string; time: Date; cycle: number }>('notice.promote'),

  // index
  INDEX_TOP_BANNER: stateKey<Advert[]>('index.top_banner'),
  INDEX_SPREAD_BANNER: stateKey<Advert[]>('index.spread_banner'),
  /** What the home page showed last of one site: the next start begins with it. */
  INDEX_HOME_KEPT: stateKey<{ zdid?: number; categories?: ItemCategory[]; goods?: GoodsRow[] }>('index.home_kept'),
  /** What the last start was told: the next one begins with it. */
  INDEX_START_KEPT: stateKey<{ zdid: number; time: number; advert?: Advert; isSslVerifyOff: boolean }>(
    'index.start_kept',
  ),
  INDEX_SHOP: stateKey<unknown>('index.promote.shop'),
  NEW_GOODS_DROPDOWN: stateKey<unknown>('index.newgoods.dropdown'),

  // site
  SITE_LIST: stateKey<Site[]>('site.list'),
  SITE_LIST_V2: stateKey<Province[]>('site.list_v2'),
  SITE_CURRENT_SITE: stateKey<Site>('site.current'),
  SITE_CART_SITE: stateKey<Site>('site.cart'),
  SITE_HISTORY: stateKey<unknown>('site.history'),
  SITE_CATERORY: stateKey<SiteCategory[]>('site.category'),
  SITE_CATERORY_V2: stateKey<unknown>('site.category_v2'),
  SITE_CATERORY_SELECTED: stateKey<{ cid: string }>('site.category_selected'),
  SITE_LIST_SHOP_FILTER: stateKey<unknown>('site.list_for_shop_filter'),

  // dictionary
  DICTIONARY: stateKey<Dictionary>('dictionary'),
  DICTIONARY_SERVICE: stateKey<StallService[]>('dictionary.service'),
  DICTIONARY_SERVICE_BY_SITE: stateKey<Record<string, SiteService[]>>('dictionary.service_by_site'),
  DICTIONARY_MAIN_PRODUCT: stateKey<unknown>('dictionary.main_product'),
  DICTIONARY_ORDER_SON_STATUS: stateKey<unknown>('dictionary.order_son_status'),
  DICTIONARY_COLOR: stateKey<unknown>('dictionary.color'),
  DICTIONARY_SIZE: stateKey<unknown>('dictionary.size'),
  DICTIONARY_PRICE_RANGE: stateKey<unknown>('dictionary.price_range'),
  DICTIONARY_ORDER_RETURN_REASON: stateKey<string[]>('dictionary.order_refund_reason'),
  DICTIONARY_UPLOAD_PLATFORM: stateKey<unknown>('dictionary.onekey_type'),
  DICTIONARY_VIDEO_OPEN_SITE: stateKey<unknown>('dictionary.video_open_site'),
  DICTIONARY_FEATURE: stateKey<unknown>('dictionary.feature'),
  DICTIONARY_LINKS: stateKey<DictionaryLinks>('dictionary.links'),
  DICTIONARY_LIVE_SOCKET: stateKey<unknown>('dictionary.live_socket_url'),

  // url
  COMMON_URL: stateKey<Record<string, { title: string; url: string }>>('url'),

  // user
  USER_BILL_TYPES_DEPRECATE: stateKey<BillFilterDeprecate[]>('user.bill_deprecate.types'),
  USER_BILL_STATUS_DEPRECATE: stateKey<BillFilterDeprecate[]>('user.bill_deprecate.status'),
  USER_SELECTED_ROLE: stateKey<'user' | 'shop'>('user.selected_role'),
  USER_INFO: stateKey<UserInfo>('user.info'),
  USER_CUSTOMER_SERVICE: stateKey<CustomerServiceUrls>('user.customer_service'),
  /** By the chat account they are for. */
  USER_CHAT_UNSENT: stateKey<Record<string, UnsentMessage[]>>('user.chat_unsent'),
  USER_CUSTOMER_SERVICE_TEMP: stateKey<CustomerServiceUrls>('user.customer_service_temp'),
  USER_COUNT: stateKey<UserCount>('user.count'),
  USER_WITHDRAW_ACCOUNTS: stateKey<WithdrawAccount[]>('user.withdraw.accounts'),
  USER_WITHDRAW_STATE: stateKey<WithdrawState>('user.withdraw.state'),
  USER_COLLECTS_GOODS: stateKey<string[]>('user.collects.goods'),
  USER_COLLECTS_SHOPS: stateKey<string[]>('user.collects.shops'),
  /** By the factory's id, as far as it is known; not kept by the phone. */
  USER_FACTORY_COLLECTS: stateKey<Record<string, boolean>>('user.factory_collects'),
  USER_SHOP_INFO: stateKey<OwnStall>('user.shop_info'),
  USER_SHOP_LIST: stateKey<OwnStallRow[]>('user.shop_list'),
  USER_INVALID_SHOP_LIST: stateKey<StallApplicationRow[]>('user.shop_list_invalid'),
  USER_SHOP_DATA_CHECK: stateKey<unknown>('user.shop.data_check'),
  USER_SHOP_FAILURE_REASON: stateKey<string>('user.shop.create_failure_reason'),
  USER_SHOP_DATA_FAILURE: stateKey<StoredShopApplication & { apply_id: number }>('user.shop.create_failure_data'),
  USER_UPLOAD_GOODS_LIST: stateKey<unknown>('user.shop.upload_goods_list'),
  USER_GOODS_SEARCH_HISTORY: stateKey<string[]>('user.search.good_keywords'),
  USER_SHOPS_SEARCH_HISTORY: stateKey<string[]>('user.search.shop_keywords'),
  USER_FACTORY_SEARCH_HISTORY: stateKey<string[]>('user.search.factory_keywords'),
  USER_UPLOADS_SEARCH_HISTORY: stateKey<string[]>('user.uploads_search'),
  USER_UPLOAD_FETCH_PARAMS: stateKey<unknown>('user.upload.fetch_params'),
  USER_UPLOAD_LIST: stateKey<unknown>('user.upload.list'),
  USER_UPLOAD_SEARCH: stateKey<unknown>('user.upload.list_search'),
  USER_UPLOAD_SEARCH_PARAMS: stateKey<unknown>('user.upload.search_params'),
  USER_UPLOAD_CATEGORY: stateKey<unknown>('user.upload.category'),
  USER_ONEKEY_SETTING: stateKey<OnekeySetting[]>('user.onekey.settingV3'),
  USER_UPLOAD_SETTING_CURRENT: stateKey<{ channel: number }>('user.upload_setting.current'),
  USER_BROWSE_HISTORY: stateKey<unknown>('user.browse_history'),
  SHOP_UPLOAD_RECORD_LIST: stateKey<unknown>('user.shop_upload_record.list'),
  SHOP_UPLOAD_RECORD_TOTAL: stateKey<unknown>('user.shop_upload_record.total'),
  ACCOUNT_HELP_INFO_LIST: stateKey<HelpInfo[]>('user.help_info.list'),

  // items
  ITEMS_DETAIL: stateKey<unknown>('items.detail'),
  ITEMS_DETAIL_CACHE: stateKey<unknown>('items.detail.cache'),
  ITEMS_HOME__CATEGORY: stateKey<Record<string, ItemCategoryList>>('items.home_category'),
  ITEMS_HOME__SUB__CATEGORY: stateKey<Record<string, ItemCategory[]>>('items.home_sub_category'),
  ITEMS_CATEGORY_GOOD_FILTER: stateKey<unknown>('items.category_GOOD_FILTER'),
  ITEMS_CATEGORY_GOOD_FILTER_ALL: stateKey<unknown>('items.category_GOOD_FILTER_all'),
  ITEMS_CATEGORY_GOOD_FILTER_CUSTOM: stateKey<unknown>('items.category_GOOD_FILTER_custom'),
  ITEMS_SUBCATEGORY: stateKey<unknown>('items.subCategory'),
  ITEMS_SUBCATEGORY_IGNORE_HOT: stateKey<unknown>('items.subCategory_ignore_hot'),
  ITEMS_LIST_ACTIVE_ITEM: stateKey<string>('items.list_acitveItem'),
  ITEMS_LIST_ACTIVE_TARGET: stateKey<unknown>('items.list_acitveTargetId'),
  ITEMS_TOP_STATUS_BAR: stateKey<'dark-content' | 'light-content'>('items.top_status_bar'),
  ITEMS_VIEW_SHOT_IMGS: stateKey<unknown>('items.view_shot_imgs'),

  // market
  MARKET_PAGE: stateKey<unknown>('market.page'),
  MARKET_LIST: stateKey<Market[]>('market.list'),
  MARKET_FLOOR_LIST: stateKey<unknown>('market.floor_list'),
  MARKET_FILTER_PARAMS: stateKey<unknown>('market.filter_params'),
  MARKET_CATEGORY: stateKey<unknown>('market.category'),
  SPECIAL_MARKET_LIST: stateKey<unknown>('market.special_list'),
  MARKET_SUB_LIST: stateKey<unknown>('market.sublist'),
  MARKET_RECOMMEND_SHOP_LIST: stateKey<unknown>('market.recommend_shop_list'),

  // order
  MY_ORDER_NAV_LIST_DEPRECATE: stateKey<LegacyOrderNav[]>('order.my_order_deprecate.nav_list'),
  ORDER_LIST: stateKey<CartShop[]>('order.list'),
  ORDER_LIST_INVALID: stateKey<CartInfo[]>('order.list_invalid'),
  ORDER_LIST_LENGTH: stateKey<number>('order.list_length'),
  ORDER_IS_EDITING: stateKey<boolean>('order.isEditing'),
  ORDER_DISCOUNT_MAP: stateKey<StallDiscounts>('order.discount_map'),
  ORDER_DAIFA_TEAMS_DATA: stateKey<unknown>('order.daifa_teams_data'),
  ORDER_DAIFA_TEAM_GIFTS: stateKey<unknown>('order.daifa_team_gifts'),
  ORDER_DAIFA_TEAM_WRAPPERS: stateKey<unknown>('order.daifa_team_wrappers'),
  ORDER_DAIFA_TEAM_POSTAGE_TEMPLATES: stateKey<unknown>('order.daifa_team_postage_templates'),
  ORDER_DAIFA_SEND_TYPES_DATA: stateKey<unknown>('order.daifa_send_types_data'),
  ORDER_CONFIRM_INFO: stateKey<unknown>('order.confirm'),
  ORDER_CONFIRM_GOODS: stateKey<ConfirmGoods[]>('order.confirm.goods'),
  ORDER_CONFIRM_DISCOUNT: stateKey<unknown>('order.confirm.discount'),
  ORDER_CONFIRM_RECIEVER: stateKey<Receiver>('order.confirm.receiver_detail'),
  ORDER_CONFIRM_OTHER_INFOS_DATA: stateKey<unknown>('order.confirm.other_infos_data'),
  ORDER_STATUS: stateKey<{ name: string; count: number }[]>('order.status'),
  MY_ORDER_NAV_LIST: stateKey<OrderNavItem[]>('order.my_order.nav_list'),
  ORDER_DETAIL: stateKey<unknown>('order.order_detail'),
  ORDER_DETAIL_FOR_EXPRESS: stateKey<unknown>('order.order_detail_for_express'),
  ORDER_CANCEL_GOODS_SELECT: stateKey<unknown>('order.cancel.goods'),
  ORDER_CANCEL_CONFIRM_INFO: stateKey<unknown>('order.cancel.confirm_info'),
  ORDER_STOCKOUT_DETAIL: stateKey<unknown>('order.refund.stockout_detail'),
  ORDER_AFTER_PAYED_SHOW_SEND_NOTICE: stateKey<unknown>('order.after_pay_order.show_send_notice'),
  ORDER_SPECIAL_VISITED: stateKey<string[]>('order.visited'),
  ORDER_RETURN_TIPS: stateKey<Record<string, true>>('order.return_tips'),
  ORDER_ADDRESS_LIST: stateKey<unknown>('order.address_list'),
  ORDER_SEND_ADDRESS_LIST: stateKey<unknown>('order.send_address_list'),

  // area
  AREA_PROVINCE_LIST: stateKey<Region[]>('area.province_list'),
  AREA_CITY_DATA: stateKey<Record<string, Region[]>>('area.city_data'),
  AREA_DISTRICT_DATA: stateKey<Record<string, Region[]>>('area.district_data'),
  TEMP_ADDRESS: stateKey<Receiver>('area.temp_address'),

  // factory
  FACTORY_LIST: stateKey<unknown>('factory.list.default'),
  FACTORY_LIST_SEARCH: stateKey<unknown>('factory.list.search'),
  FACTORY_DETAIL: stateKey<unknown>('factory.detail'),
  FACTORY_ORDER: stateKey<unknown>('factory.order'),

  // search
  SEARCH_HISTORY: stateKey<string[]>('search.history'),
  SEARCH_HOT: stateKey<{ goods: string[]; shop: string[] }>('search.hot'),
  SEARCH_HOT_GOODS: stateKey<string[]>('search.hot.goods'),
  SEARCH_HOT_SHOP: stateKey<string[]>('search.hot.shop'),
  SEARCH_SUGGEST: stateKey<unknown>('search.suggest'),
  SEARCH_GOODS_PARAMS: stateKey<GoodsSearchParams>('search.result.goods_params'),
  STU_SEARCH_GOODS_PARAMS: stateKey<unknown>('search.result.stu_goods_params'),
  STU_SEARCH_GOODS_IMAGE_PATH: stateKey<string>('search.result.stu_goods_image_path'),
  STU_SEARCH_GOODS_IMAGE_INFO: stateKey<{ width: number; height: number }>('search.result.stu_goods_image_info'),
  SEARCH_RESULT_GOODS: stateKey<GoodsRow[]>('search.result.goods'),
  SEARCH_SHOP_PARAMS: stateKey<unknown>('search.result.shop_params'),
  SEARCH_RESULT_SHOP: stateKey<unknown>('search.result.shop'),
  SEARCH_KIDSWEAR_IDS_A: stateKey<unknown>('search.kiswear_ids_a'),
  SEARCH_RESULT_SHOP_LESS: stateKey<unknown>('search.result.shop_less'),
  SEARCH_STU_IMAGE: stateKey<unknown>('search.stu.img_url'),
  SEARCH_STU_RESULT: stateKey<unknown>('search.stu.result'),
  SEARCH_STU_PARAMS: stateKey<unknown>('search.stu.params'),
  ORDER_SEARCH_HISTORY: stateKey<string[]>('search.order.history'),
  SEARCH_AD_LIST: stateKey<unknown>('search.ad_list'),
  SEARCH_AD_INTERVAL: stateKey<unknown>('search.ad_list_interval'),
  NEWS_SEARCH_NEWS_HISTORY: stateKey<unknown>('search.news_history'),
  VIDEO_SEARCH_HISTORY: stateKey<unknown>('search.video.history'),

  // notification
  MSG_CAPTION: stateKey<MsgCaption[]>('notification.caption'),
  MSG_LIST_DATA: stateKey<unknown>('notification.message_list_data'),

  // news
  NEWS_SELECTED_GOOD: stateKey<unknown>('news.selected_good'),
  NEWS_POST_NEWS_SELECTED_IMAGE: stateKey<unknown>('news.post_news.selected_image'),
  NEWS_POST_NEWS_ALL_IMAGE_LOCAL: stateKey<unknown>('news.post_news.all_image_local'),
  NEWS_POST_NEWS_SELECTED_VIDEO: stateKey<unknown>('news.post_news.selected_video'),
  NEWS_POST_NEWS_ALL_VIDEO_LOCAL: stateKey<unknown>('news.post_news.all_video_local'),
  NEWS_POST_NEWS_SELECTED_VIDEO_LOCAL: stateKey<unknown>('news.post_news.selected_video_local'),
  NEWS_POST_NEWS_ALL_VIDEO_LOCAL_EXTEND_INFO: stateKey<unknown>('news.post_news.all_video_local_extend_info'),
  NEWS_LIST_RECOMMEND: stateKey<unknown>('news.list.recommend'),
  NEWS_LIST_NORMAL: stateKey<unknown>('news.list.normal'),
  NEWS_LIST_MY: stateKey<unknown>('news.list.my'),
  NEWS_LIST_MY_COUNT: stateKey<unknown>('news.my_list_count'),
  /** Where the post editor leads: the post stands, was refused, or waits for a look. */
  NEWS_PUBLISH_CALLBACK: stateKey<Record<'success' | 'failure' | 'checking', () => unknown>>('news.publish_callback'),
  NEWS_SHOP_LIST: stateKey<NewsShop[]>('news.shop_list'),
  NEWS_USER_PUBLISH: stateKey<unknown>('news.user_last_publish'),

  // video
  VIDEO_PLAY_NEXT_AUTO: stateKey<unknown>('video.play_next_auto'),
  VIDEO_PLAY_WITHOUT_WIFI: stateKey<unknown>('video.play_without_wifi'),
  VIDEO_FILTER_CATEGORY_SELECTED: stateKey<unknown>('video.filter_category.selected'),
  VIDEO_TAB_COLLECT_LIST: stateKey<unknown>('video.tab_collect.list'),
  VIDEO_TAB_NEW_TIMESTAMP: stateKey<unknown>('video.tab_new.timestamp'),
  VIDEO_TAB_NEW_MORE_LIST_TIMESTAMP: stateKey<unknown>('video.tab_new.more_list_timestamp'),
  VIDEO_TAB_NEW_LIST: stateKey<unknown>('video.tab_new.list'),
  VIDEO_TAB_NEW_TOTAL: stateKey<unknown>('video.tab_new.total'),
  VIDEO_TAB_NEW_INCREASE: stateKey<unknown>('video.tab_new.increase'),
  VIDEO_TAB_NEW_ALL_LOADED: stateKey<unknown>('video.tab_new.all_loaded'),
  VIDEO_SEARCH_RESULT: stateKey<unknown>('video.search.result'),
  VIDEO_LATEST_NEWS_GOOD_COUNT: stateKey<unknown>('video.latest_news_good_count'),

  // cate
  CATE_USER_FAVOURITE: stateKey<unknown>('cate.second_cate.user_favourite'),
  CATE_LIST_SECOND: stateKey<unknown>('cate.second_cate.list'),
  CATE_LIST_SECOND_HOME: stateKey<unknown>('cate.second_cate_home.list'),
  CATE_LIST_FIRST: stateKey<unknown>('cate.first_cate.list'),
  CATE_ITEM_CATEGORY: stateKey<Record<string, ItemCategoryList>>('cate.item_category'),
  CATE_ITEM_SUBCATEGORY:
    stateKey<Record<string, Readonly<Record<number, readonly MarketGoodsCategory[]>>>>('cate.item_subcategory'),

  // live
  LIVE_BANNER_LIST: stateKey<unknown>('live.banner.list'),
  LIVE_LIST: stateKey<unknown>('live.list'),
  LIVE_NEAR_LIST: stateKey<unknown>('live.near_list'),
  LIVE_REPLAY_LIST: stateKey<unknown>('live.replay_list'),
  LIVE_PROMOTE_LIST: stateKey<unknown>('live.promote_list'),
  LIVE_SEARCH_GOODS_PARAMS: stateKey<unknown>('live.goods_search_params'),
  LIVE_DESC_GOODS_LIST: stateKey<unknown>('live.desc_goods_list'),
  LIVE_INTRO: stateKey<unknown>('live.intro'),

  // points
  POINTS_LEVEL_CONFIG: stateKey<unknown>('points.config'),
  POINTS_CURRENT_INFO: stateKey<PointsInfo>('points.current_info'),
  POINTS_DEFAULT_TAB: stateKey<unknown>('points.default_tab'),
  POINTS_REMIND_INFO: stateKey<unknown>('points.remind_info'),

  // tab
  NAV_ACTIVATED: stateKey<TabName>('tab.activated_tab'),
};
