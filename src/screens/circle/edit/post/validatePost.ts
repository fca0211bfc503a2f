import type { PostForm, PostSubject } from './PostSubject';

/** Yuan with at most two decimals. */
const PRICE = /^\d+(\.\d{0,2})?$/;

export interface ChosenMedia {
  pictures: readonly string[];
  video?: string;
}

/** Why the post can't be sent, or nothing. */
export const validatePost = (form: PostForm, chosen: ChosenMedia, subject: PostSubject): string | undefined => {
  const price = form.price.trim();
  if (subject.isVideoGone && chosen.video === subject.video?.video_url) return '视频源不存在，不可发布';
  if (!form.title.trim()) return '缺少标题';
  if (!form.itemNo.trim()) return '缺少货号';
  if (!price) return '缺少价格';
  if (!PRICE.test(price)) return '价格格式错误';
  if (chosen.pictures.length === 0 && !chosen.video) return '至少选择一项图片或者视频发布';
  return undefined;
};
