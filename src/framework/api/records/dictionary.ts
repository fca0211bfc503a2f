import { optional, orEmpty, type Lists } from '../lists/Lists';
/** A service that stalls offer. */
export interface StallService {
  id: number;
  icon: string;
  title: string;
  desc: string;
}

/** The name of a stall service on one site. */
export interface SiteService {
  value: number | string;
  text: string;
  illustrate: { promise: string; details: string[] };
}

export const siteService: Lists<SiteService> = { illustrate: { details: orEmpty() } };

export interface PriceRange {
  /** Two prices in yuan joined by "-". */
  range: string;
  desc: string;
}

export interface GoodsFeature {
  key: string;
  title: string;
  feature: string;
}

/** The link that opens another app. */
export interface AppLink {
  name: string;
  url: string;
}

export interface DictionaryLinks {
  wechat: AppLink;
  qq: AppLink;
  QianNiu: AppLink;
  WangXin: AppLink;
  /** The platform's customer service on QQ; "web" opens inside the app. */
  cs: { url: string; redirectType: string };
  /** Addresses to which a goods or stall id is appended. */
  taobao: { itemUrl: string; shopUrl: string };
}

/** The platform's lists of names and settings, loaded at the start and stored on the phone. */
export interface Dictionary {
  service: StallService[];
  service_by_site: Record<string, SiteService[]>;
  main_product: unknown;
  order_son_status: unknown;
  onekey_type: unknown;
  /** A list of names, or a record of them. */
  color: unknown;
  size: string[];
  price_range: PriceRange[];
  order_refund_reason: string[];
  /** Sites that show goods videos. */
  video_open_site: number[];
  feature: GoodsFeature[];
  links: DictionaryLinks;
  live_socket_url: string;
  return_need_apply?: { site_ids: number[]; daifa_team_ids: string[] };
}

export const dictionary: Lists<Dictionary> = {
  service: orEmpty(),
  service_by_site: { '*': orEmpty([siteService]) },
  size: orEmpty(),
  price_range: orEmpty(),
  order_refund_reason: orEmpty(),
  video_open_site: orEmpty(),
  feature: orEmpty(),
  return_need_apply: optional({ site_ids: orEmpty(), daifa_team_ids: orEmpty() }),
};
