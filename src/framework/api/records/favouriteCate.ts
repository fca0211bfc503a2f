import type { Flag } from './flag';

/** A goods category whose videos the user follows. */
export interface FavouriteCate {
  /** The `classify_id` of the other records. */
  cate_id: number;
  cate_name: string;
}

export interface SecondCate {
  classify_id: number;
  display_name: string;
  cover: string;
  follow_num: number;
  is_follow: Flag;
  parent_cate?: { display_name: string };
}

export interface FirstCate {
  classify_id: number;
  display_name: string;
  site_id: number;
}
