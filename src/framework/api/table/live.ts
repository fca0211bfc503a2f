import {
  liveRoom,
  type LiveBan,
  type LiveComment,
  type LiveDesc,
  type LiveIntroduction,
  type LiveReplay,
  type LiveRoom,
} from '../records/live';
import type { Items, Page, PageQuery } from '../records/paging';
import { get, post, type NoData, type NoParams } from './entry';

type CommentParams = PageQuery & { live_id: number; start: number };

/** `show_status` 1: on air, 6: replays. */
type LiveListParams = PageQuery & { site_id: number; show_status: 1 | 6 };

/** Live rooms. */
export const live = {
  getLiveComment: get<CommentParams, Page<LiveComment>>('/live/contents?host=live', 5236, { items: [] }),
  getBannerList: get<NoParams, unknown>('/live/banner?host=live', 5237),
  getLiveList: get<LiveListParams, Page<LiveRoom>>('/live/list?host=live', 5238, { items: [liveRoom] }),
  getLiveDetail: get<{ id: number }, LiveRoom>('/live/detail?host=live', 5239, liveRoom),
  getLiveDesc: get<{ id: number }, LiveDesc>('/live/desc?host=live', 5240),
  postLiveGood: post<{ live_id: number }, NoData>('live/good?host=live', 5247),
  /** Planned rooms. */
  getNearLiveList: get<{ site_id: number }, LiveRoom[]>('/live/near?host=live', 5248, [liveRoom]),
  getLiveReplayInfo: get<{ live_id: number; format: 'mp4' | 'm3u8' }, LiveReplay>(
    '/live/playback/info?host=live',
    5257,
  ),
  getAdList: get<{ zdid: number }, Items<{ live_id: number; cover: string }>>('/ad/list?host=live', 5265, {
    items: [],
  }),
  postReplay: post<{ live_id: number }, NoData>('/live/playback/view?host=live', 5267),
  getBannedList: get<{ live_id: number }, Items<LiveBan>>('banned/list?host=live', 8669, { items: [] }),
  getNewLiveDesc: get<{ live_id: number }, LiveIntroduction>('/live/introduction?host=live', 8719),
};
