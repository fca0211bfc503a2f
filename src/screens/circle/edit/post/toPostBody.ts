import type { NewsPostBody, VideoExtendInfo } from '@/framework/api/records/post';
import { toFen, toYuan } from '@/utils/money/fen';
import type { PostForm, PostSubject } from './PostSubject';

const NO_VIDEO: VideoExtendInfo = {
  video_url: '',
  video_img_url: '',
  video_duration: 0,
  video_size: 0,
  video_resolution: '',
};

/** The post as it is sent. */
export const toPostBody = (
  { title, itemNo, price, attachLink }: PostForm,
  { goodsId, shopId }: PostSubject,
  imgs: readonly string[],
  video: VideoExtendInfo = NO_VIDEO,
): NewsPostBody => ({
  goods_id: goodsId,
  shop_id: shopId,
  attach_link: attachLink && goodsId ? 1 : 2,
  title,
  item_no: itemNo,
  price: toYuan(toFen(price.trim())),
  imgs: [...imgs],
  video_url: video.video_url,
  video_img_url: video.video_img_url || '',
  video_duration: video.video_duration || 0,
  video_size: video.video_size || 0,
  video_resolution: video.video_resolution || '',
});
