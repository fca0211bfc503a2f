import { province, type Province, type SiteCategory } from '../records/site';
import { get, type NoParams } from './entry';

/** Wholesale sites and their categories. */
export const site = {
  getSiteCategory: get<{ site_id?: number }, SiteCategory[]>('/site/cate', 508, []),
  getSiteList: get<{ cid?: string }, Province[]>('/site/list', 313, [province]),
  getSiteListV1: get<NoParams, unknown>('/site/list?v=1', 8708),
};
