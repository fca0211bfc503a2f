import type { LiveModel, LiveStatus } from '@/framework/api/records/live';
import type { Goods } from '../goods/goods';
import type { Stream } from './stream';

/** What somebody writes in a room. Times are Unix seconds. */
export interface LiveComment {
  kind: 'normal' | 'system' | 'goods';
  nick: string;
  text: string;
  created: number;
}

/** What somebody does in a room. */
export interface LiveAction {
  id: string;
  name: string;
  status: string;
}

export interface LiveRoom {
  id: number;
  zdid: number;
  title: string;
  cover: string;
  goods: Goods[];
  /** The category of the room's goods, if they all have the same one. */
  category?: { id: number; name: string };
  models: LiveModel[];
  status: LiveStatus;
  planned: number;
  /** 0 until then. */
  begun: number;
  ended: number;
  /** The number of simulated viewers, without the connected ones. */
  crowd: number;
  likedBefore: number;
  likedBy: Set<number>;
  replayViews: number;
  isPromoted: boolean;
  /** Ids of those who may not write. */
  banned: Set<number>;
  /** In the order in which they came. */
  comments: LiveComment[];
  actions: LiveAction[];
  /** The goods that the anchor shows. */
  shown?: { gid: number; created: number };
  /** The step of the anchor's script that comes next. */
  nextStep: number;
  stream: Stream;
}
