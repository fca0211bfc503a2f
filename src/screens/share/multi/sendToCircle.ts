import { Toast } from '@/components/overlay/Toast';
import { currentPage } from '@/framework/navigation/Page';
import { album } from '@/platform/album';
import { friendlyTipsForError } from '@/utils/common/friendlyTipsForError';
import { savePictures } from '@/utils/image/savePictures';
import { requsetPermissionForStorage } from '@/utils/permissions/applyForPermission';
import { onClipTitle, type ShareContent } from './sendPictures';
import { openWechat, showCircleDialog } from './showCircleDialog';

const MAX_WAIT = 20;

const savePoster = async (draw: () => Promise<string>): Promise<void> => {
  try {
    await album.addAndDelete(await draw());
  } catch (error) {
    throw new Error(friendlyTipsForError(error, '保存二维码图失败'), { cause: error });
  }
};

/** The timeline takes pictures from the album only. True when WeChat has come to the front for them. */
export const sendToCircle = async ({ text, pictures, drawPoster }: ShareContent): Promise<boolean> => {
  const page = currentPage();
  if (!(await requsetPermissionForStorage())) {
    Toast.info('获取权限失败');
    return false;
  }
  Toast.loading('资源准备中', MAX_WAIT);
  const isCopied = await onClipTitle(text);
  if (drawPoster) await savePoster(drawPoster);
  let missing: readonly string[] = pictures.slice(drawPoster ? 1 : 0);
  let answer: 'open' | 'retry' | undefined;
  do {
    const { failed, reason } = await savePictures(missing, (done) =>
      Toast.loading(`正在保存图片 ${done}/${missing.length}`, MAX_WAIT),
    );
    missing = failed;
    Toast.hide();
    if (!page.isInSight()) return false;
    answer = await showCircleDialog({
      isCopied,
      saved: pictures.length - failed.length,
      missing: failed.length,
      reason,
    });
  } while (answer === 'retry');
  return answer === 'open' && openWechat();
};
