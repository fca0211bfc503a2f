import type { FavouriteCate, FirstCate, SecondCate } from '../records/favouriteCate';
import type { Items } from '../records/paging';
import { get, post } from './entry';

type Format = { resp_format: 'standard' };
/** 0 stands for all categories, or all sites. */
type SecondCateParams = Format & { parent_id: number; first_site_id: number };
/** Ids joined by ",". */
type FollowParams = Format & { cate_ids: string };

/** The categories whose videos the user follows. */
export const vip = {
  getFavouriteCateList: get<Format, Items<FavouriteCate>>('/api/favourite-cate/list?host=vip', 5011, { items: [] }),
  getCateList: get<SecondCateParams, Items<SecondCate>>('/api/favourite-cate/cate?host=vip', 5015, { items: [] }),
  /** Both changes return all followed categories. */
  postAddFavouriteCate: post<FollowParams, Items<FavouriteCate>>('/api/favourite-cate/add?host=vip', 5016, {
    items: [],
  }),
  postDeleteFavouriteCate: post<Format & { cate_id: number }, Items<FavouriteCate>>(
    '/api/favourite-cate/delete?host=vip',
    5018,
    { items: [] },
  ),
  getFirstCateList: get<Format, Items<FirstCate>>('/api/favourite-cate/first-cate?host=vip', 5021, { items: [] }),
};
