import { orEmpty, rows } from '../lists/Lists';
import { goodsRow } from '../records/goods';
import type { VideoGoods } from '../records/video';
import { get, getOnce, post, type NoData } from './entry';

type VideoList = { productList: VideoGoods[] };

/** Times in Unix seconds. `startTime` asks for goods that are newer. */
type NewVideoParams = { siteId: number; page: number; lastTime: number; startTime?: number; uniqueId: string };

type ActionParams = {
  goodsId: number;
  shopId: number;
  eventType: 'video_detail' | 'video_take' | 'video_favourite' | 'video_like' | 'video_share';
  shareChannel?: number | string;
};

/** Goods videos. */
export const video = {
  getVidepGoodSearchResult: get<{ siteId: number; so: string; page: number }, VideoList & { page: number }>(
    '/goods/search?host=goodsvideo',
    5023,
    { productList: rows([goodsRow]) },
  ),
  getFollowVideoList: get<{ siteId: number; page: number }, VideoList>('/video/list?host=goodsvideo', 5024, {
    productList: rows([goodsRow]),
  }),
  getNewVideoGoodsList: get<NewVideoParams, VideoList & { total: number }>('/goods/list?host=goodsvideo', 5025, {
    productList: rows([goodsRow]),
  }),
  postVideoLike: post<{ userId: number; goodsId: number }, NoData>('/like/add?host=goodsvideo', 5030),
  postActionRecord: post<ActionParams, NoData>('/record/send?host=goodsvideo', 5034),
  getSearchSuggest: get<{ keyword: string }, { keyword: string }[]>('/suggest?host=goodsvideo', 5035, orEmpty()),
  /** Marks a video as watched on this phone. */
  getPlayedVideo: getOnce<{ goodsId: number; uniqueId: string }, NoData>('user/playedVideo?host=goodsvideo', 5089),
  /** Assigns the videos watched on this phone to the signed-in user. */
  getSyncPlayedVideo: getOnce<{ uniqueId: string }, NoData>('user/playedVideoSync?host=goodsvideo', 5115),
  postVideoUnlike: post<{ goodsId: number }, NoData>('/like/cancel?host=goodsvideo', 5127),
  /** Reports that a video's file is missing. */
  postInvalidGoods: post<{ goodsId: number }, NoData>('invalidVideo?host=goodsvideo', 5134),
};
