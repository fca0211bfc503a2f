import { browsedDay, type BrowsedDay } from '../records/browseHistory';
import type { Items } from '../records/paging';
import { get, post, type NoData, type NoParams } from './entry';

/** The user's browsing history. */
export const goodsbrowsing = {
  postGoodsBrowse: post<{ goods_id: number; platform: 'mobile' }, NoData>('goods/browse?host=goodsbrowsing', 5148),
  /** The list ends with an empty page. */
  getGoodsBrowseHistory: get<{ page: number; page_size: number }, Items<BrowsedDay>>(
    'goods/history?host=goodsbrowsing',
    5149,
    { items: [browsedDay] },
  ),
  /** `ids` are entry ids joined by ",". */
  postDeleteHistory: post<{ ids: string }, NoData>('goods/delete-history?host=goodsbrowsing', 5150),
  postClearAllBrowseHistory: post<NoParams, NoData>('goods/clear-history?host=goodsbrowsing', 5152),
  getBrowseHistoryCount: get<NoParams, { total: number }>('goods/count-history?host=goodsbrowsing', 5153),
};
