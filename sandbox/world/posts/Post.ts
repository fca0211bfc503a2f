import type { NewsPostStatus } from '@/framework/api/records/post';
import type { Video } from '../videos/videoFiles';
import type { Goods } from '../goods/goods';
import type { Stall } from '../stalls/stalls';

/** Why a post was refused; without a picture it is about the whole post. */
export interface PostFault {
  picture: string;
  reason: string;
}

/** The content that the owner writes. */
export interface PostDraft {
  title: string;
  itemNo: string;
  /** Yuan. */
  price: number;
  goods?: Goods;
  /** The goods shows with the post. */
  hasLink: boolean;
  /** Up to nine, or one video. */
  pictures: string[];
  video?: Video;
}

/** A post of a stall. */
export interface Post extends PostDraft {
  id: number;
  stall: Stall;
  status: NewsPostStatus;
  faults: PostFault[];
  /** Unix seconds. */
  created: number;
  likedBefore: number;
  likedBy: Set<number>;
  shares: number;
  /** Pictures and videos that have passed a review. */
  passed: Set<string>;
  /** Counts the reviews, so that the result of an outdated one is ignored. */
  version: number;
}
