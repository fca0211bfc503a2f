import type { NewsPostDetail, VideoExtendInfo } from '@/framework/api/records/post';

/** What the owner writes. The price is in yuan. */
export interface PostForm {
  title: string;
  itemNo: string;
  price: string;
  attachLink: boolean;
}

/** What a post is made of: the goods that it is about, the post that is edited again, or nothing yet. */
export interface PostSubject {
  form: PostForm;
  shopId: number;
  goodsId: number | null;
  /** As the link shows it. Without goods there is no link. */
  link?: { picture: string; title: string };
  pictures: readonly string[];
  /** The pictures in the goods' description. */
  desc: readonly string[];
  video?: VideoExtendInfo;
  /** The platform has lost the goods' video. */
  isVideoGone?: boolean;
  /** Chosen from the start. */
  chosen: readonly string[];
  chosenVideo?: string;
  /** Why the post was refused. */
  checks: NewsPostDetail['check'];
}
