import type { StallCamel, StallClosure, StallContactSwitches } from '@/framework/api/records/stall';

/** The stall's fields by their names in the server's fullest record. */
export const camelNames = {
  shop_id: 'sid',
  zdid: 'zdid',
  shop_name: 'shopName',
  service_num: 'serviceNumber',
  is_item_show: 'isItemShow',
  address: 'address',
  floor_name: 'floorName',
  city_name: 'cityName',
  market_name: 'marketName',
  market_id: 'marketID',
  floor_id: 'floorID',
  dangkou_no: 'dangkouNo',
  is_flagship: 'isFlagship',
  is_gold: 'isGold',
  renqi: 'renqi',
  qq: 'qq',
  phone: 'phone',
  wechat: 'wechat',
  wangwang: 'kefu_wangwang',
  item_user_nick: 'itemUserNick',
  item_shop_id: 'itemShopID',
  ytb_is_open: 'ytbIsOpen',
  ytb_deadline: 'ytbDeadline',
  main_sellers: 'mainSellers',
  deposit: 'deposit',
  main_cate_name: 'mainCateName',
  main_cate_id: 'mainCateID',
  category_enable: 'categoryEnable',
  tao_category_enable: 'taoCategoryEnable',
  vip_end: 'vipEnd',
  created: 'created',
  ranking: 'ranking',
  shop_mobile_url: 'shopMobileUrl',
  flagship_end_time: 'flagshipEndTime',
} as const satisfies Record<string, keyof StallCamel>;

type CopiedFields = { [Name in keyof typeof camelNames]?: StallCamel[(typeof camelNames)[Name]] };

/**
 * A stall in the one form that the app uses, whichever record the server sent. Fields that the record lacks are absent.
 */
export interface ShopDetail extends CopiedFields {
  /** The level that is shown, 0 to 4. */
  vip_level?: number;
  strength_img_app?: string;
  extend?: { shop_id?: number; notice_desc?: string };
  kefu_info: Partial<StallContactSwitches>;
  /** The stall also sells on other sites. */
  is_cross_site?: boolean;
  shopExtend: StallClosure;
}
