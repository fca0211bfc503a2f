import { orEmpty } from '../lists/Lists';
import type { Items, Page } from '../records/paging';
import {
  newsPost,
  newsPostDetail,
  type CircleListQuery,
  type MyCircleQuery,
  type NewsPost,
  type NewsPostBody,
  type NewsPostDetail,
  type NewsPostStatus,
  type NewsShop,
  type OssUploadSign,
  type VideoExtendInfo,
} from '../records/post';
import { get, post, type NoData, type NoParams } from './entry';

type PostSaved = { check_status: NewsPostStatus };
type PostCount = { check_status: NewsPostStatus; num: number };

/** Posts of the distribution circle. */
export const news = {
  getCircleList: get<CircleListQuery, Page<NewsPost>>('/circle/list', 4977, { items: [newsPost] }),
  postCircleList: post<NewsPostBody, PostSaved>('/circle/add', 4978),
  deleteCircleList: post<{ circle_id: number }, NoData>('/circle/delete', 4979),
  postLikeCircle: post<{ circle_id: number }, NoData>('/circle/good', 4980),
  postShareCircle: post<{ circle_id: number }, NoData>('/circle/share', 4982),
  getOSSUploadSign: get<NoParams, OssUploadSign>('/file/oss-upload-sign', 4983),
  getVideoExtendInfo: get<{ video_url: string }, VideoExtendInfo>('/file/video-extend-info', 4985),
  postUnlinkCircle: post<{ circle_id: number }, NoData>('/circle/cancel-good', 4990),
  getMyCircleList: get<MyCircleQuery, Page<NewsPost>>('/circle/my', 4994, { items: [newsPost] }),
  getCircleShopList: get<NoParams, Items<NewsShop>>('/circle/shop-list', 5125, { items: orEmpty() }),
  getMyCircleCount: get<{ sid: number }, Items<PostCount>>('/circle/statistics', 5132, { items: [] }),
  getCirclePostDetail: get<{ circle_id: number }, NewsPostDetail>('/circle/detail', 5133, newsPostDetail),
  postEditCircle: post<{ circle_id: number } & NewsPostBody, PostSaved>('/circle/edit', 5135),
};
