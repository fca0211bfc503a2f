import { orEmpty, type Lists } from '../lists/Lists';
import type { Flag } from './flag';
import { goodsRow, type GoodsRow } from './goods';

/** 0 planned, 1 on air, 2 ended, 3 stream lost, 4 and 5 stopped, 6 replay. */
export type LiveStatus = 0 | 1 | 2 | 3 | 4 | 5 | 6;

export interface LiveModel {
  name: string;
  /** Centimetres. */
  height: number;
  /** Kilograms. */
  weight: number;
}

/** A live room; times in Unix seconds. */
export interface LiveRoom {
  id: number;
  title: string;
  img: string;
  show_status: LiveStatus;
  /** Addresses joined by ";;"; the third one can be played. */
  pull_url: string;
  online_num: number;
  good_num: number;
  is_good: Flag;
  model_list: LiveModel[];
  /** The goods in a list's answer; the detail has `goods_list` instead. */
  goods: GoodsRow[];
  goods_list: GoodsRow[];
  begin_show: number;
  predict_begin_show: number;
  playback_view_num: number;
}

export const liveRoom: Lists<LiveRoom> = {
  model_list: orEmpty(),
  goods: orEmpty([goodsRow]),
  goods_list: orEmpty([goodsRow]),
};

export interface LiveReplay {
  playback_start: number;
  playback_end: number;
  playback_url: string;
}

export interface LiveComment {
  user_nick: string;
  content: string;
  created: number;
}

export interface LiveBan {
  live_id: number;
  user_id: number;
}

/** A topic for live rooms, whose goods are found by category or keyword. */
export interface LiveIntroduction {
  id: number;
  /** One goods id, or several joined by ",". */
  gid: number | string;
  banner_img: string;
  show_status: LiveStatus;
  keyword: string;
  cate_name: string;
  cate_id: number;
  cate_pid: number;
  categoryVisible: boolean;
}

export interface LiveDesc {
  title: string;
  desc: string;
  /** Joined by ";;". */
  imgs: string;
}
