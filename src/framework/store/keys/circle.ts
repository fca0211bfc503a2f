import type { NewsShop } from '@/framework/api/records/post';
import { stateKey } from '../stateKey';

/** Where to go after the post editor: the post was published, refused, or is under review. */
export type NewsPublishCallbacks = Record<'success' | 'failure' | 'checking', () => unknown>;

/** The goods of the next post, with all fields as texts. */
export interface NewsSelectedGood {
  selectedGid: string;
  selectedGidUnique: string;
}

export const circleKeys = {
  NEWS_SELECTED_GOOD: stateKey<Partial<NewsSelectedGood>>('news.selected_good'),
  NEWS_POST_NEWS_SELECTED_IMAGE: stateKey<string[]>('news.post_news.selected_image'),
  NEWS_POST_NEWS_ALL_IMAGE_LOCAL: stateKey<unknown>('news.post_news.all_image_local'),
  NEWS_POST_NEWS_SELECTED_VIDEO: stateKey<string[]>('news.post_news.selected_video'),
  NEWS_POST_NEWS_ALL_VIDEO_LOCAL: stateKey<unknown>('news.post_news.all_video_local'),
  NEWS_POST_NEWS_SELECTED_VIDEO_LOCAL: stateKey<unknown>('news.post_news.selected_video_local'),
  NEWS_POST_NEWS_ALL_VIDEO_LOCAL_EXTEND_INFO: stateKey<unknown>('news.post_news.all_video_local_extend_info'),
  NEWS_PUBLISH_CALLBACK: stateKey<NewsPublishCallbacks>('news.publish_callback'),
  NEWS_SHOP_LIST: stateKey<NewsShop[]>('news.shop_list'),
};
