import type { Lists } from '../lists/Lists';
/** A wholesale city. `zdid` is a number here and a text in many requests. */
export interface Site {
  zdid: number;
  zd_name: string;
  zd_prefix: string;
  zd_desc: string;
  full_name?: string;
  /** Added by the app: stall owners can't apply here. */
  forbit_seller_join?: boolean;
}

export interface Province {
  province_id: string;
  province_name: string;
  sites: Site[];
}

export const province: Lists<Province> = { sites: [] };

/** `cid` "0" stands for all categories. */
export interface SiteCategory {
  cid: string;
  display_name: string;
}
