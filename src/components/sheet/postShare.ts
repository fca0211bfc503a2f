import type { NewsPost } from '@/framework/api/records/post';
import { clipboard } from '@/platform/clipboard';
import { toFailure } from '../edit/failure';
import { Toast } from '../overlay/Toast';
import { sheetServices, type ShareTarget } from './sheetServices';

const copy = async (text: string, onDone: () => void, onFail: () => void): Promise<void> => {
  Toast.loading('加载中');
  try {
    await clipboard.setText(text);
    onDone();
  } catch {
    onFail();
  }
};

export const copyUrl = async ({ goods_wap_url: link }: NewsPost): Promise<void> => {
  if (!link) return;
  await copy(
    link,
    () => Toast.info('链接已复制到剪贴板, 粘贴即可'),
    () => Toast.info('复制失败'),
  );
};

export const copyTitle = async ({ title }: NewsPost): Promise<void> => {
  if (!title) return;
  await copy(
    title,
    () => Toast.info('标题已复制到剪贴板, 粘贴即可', 1),
    () => Toast.fail('复制失败'),
  );
};

/** Any share that doesn't fail counts, also a cancelled one. */
export const sharePost = async (post: NewsPost, target: ShareTarget, onConfirm?: () => void): Promise<void> => {
  const { title, goods, img_list, video_img, goods_wap_url: link } = post;
  const icon = goods?.item_pic_url || img_list?.[0] || video_img;
  Toast.loading('加载中', 5);
  try {
    const outcome = await sheetServices.share(target, { title, text: title, icon, link });
    if (outcome === 'shared') Toast.success('分享成功', 1);
    else Toast.hide();
    onConfirm?.();
  } catch (error) {
    Toast.fail(toFailure(error).msg || '出错了(>_<)...', 1.5);
  }
};
