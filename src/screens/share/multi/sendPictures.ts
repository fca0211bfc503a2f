import { Toast } from '@/components/overlay/Toast';
import { currentPage } from '@/framework/navigation/Page';
import { album } from '@/platform/album';
import { clipboard } from '@/platform/clipboard';
import { systemShare } from '@/platform/share';
import type { SheetOutcome } from '@/platform/share/types';
import { fetchPictureFiles } from './pictureFiles';

export interface ShareContent {
  text: string;
  pictures: readonly string[];
  /** Captures the poster that replaces the first picture. */
  drawPoster?: () => Promise<string>;
}

const MAX_WAIT = 20;

/** Returns false when there is no text or the clipboard fails. */
export const onClipTitle = async (text: string): Promise<boolean> => {
  if (!text) return false;
  try {
    await clipboard.setText(text);
    return true;
  } catch (error) {
    console.log('文本复制失败', error);
    return false;
  }
};

const showProgress =
  (count: number) =>
  (done: number): void =>
    Toast.loading(`资源准备中 ${done}/${count}`, MAX_WAIT);

/** Empty when the poster can't be captured: the original first picture is shared in its place. */
const posterOf = async (draw: ShareContent['drawPoster']): Promise<string[]> => {
  try {
    return draw ? [await draw()] : [];
  } catch (error) {
    console.log('二维码图未生成', error);
    return [];
  }
};

/** Hands text and pictures to the phone's own share sheet. */
export const sendPictures = async ({ text, pictures, drawPoster }: ShareContent): Promise<SheetOutcome> => {
  if (pictures.length === 0) return systemShare.text(text);
  const page = currentPage();
  Toast.loading('资源准备中', MAX_WAIT);
  const poster = await posterOf(drawPoster);
  const rest = pictures.slice(poster.length);
  const fetched = await fetchPictureFiles(rest, page, showProgress(rest.length));
  const files = [...poster, ...(fetched ?? [])];
  try {
    if (!fetched || !page.isInSight()) return 'cancelled';
    const isCopied = await onClipTitle(text);
    const words = [
      drawPoster && poster.length === 0 && '二维码图生成失败，首图为原图',
      isCopied && '商品描述已复制，分享时可直接粘贴',
    ].filter(Boolean);
    if (words.length > 0) Toast.info(words.join('\n'), 2);
    else Toast.hide();
    return await systemShare.pictures(files, text);
  } finally {
    files.forEach(album.deleteLater);
  }
};
