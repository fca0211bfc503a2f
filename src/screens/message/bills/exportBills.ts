import { Toast } from '@/components/overlay/Toast';
import { album } from '@/platform/album';
import type { CaptureHandle } from '@/platform/capture';
import { friendlyTipsForError } from '@/utils/common/friendlyTipsForError';
import { requsetPermissionForStorage } from '@/utils/permissions/applyForPermission';

/**
 * Puts the sheet into the phone's album, in one or several pictures, of which the first `saved` are there already.
 * `draw` puts one where it can be captured. Returns how many are there if one has failed, so that the next attempt goes
 * on with it, and otherwise 0.
 */
export const exportBills = async (
  count: number,
  saved: number,
  draw: (place: number) => Promise<CaptureHandle>,
): Promise<number> => {
  if (!(await requsetPermissionForStorage())) {
    Toast.fail('无写入权限，保存失败');
    return saved;
  }
  for (let place = saved; place < count; place += 1) {
    Toast.loading(count > 1 ? `保存中 ${place + 1}/${count}` : '保存中');
    try {
      const copy = await draw(place);
      await album.addAndDelete(await copy.capture({ quality: 1 }));
    } catch (error) {
      const reason = friendlyTipsForError(error, '请重试');
      Toast.fail(place > 0 ? `共 ${count} 张图片，只保存了前 ${place} 张 - ${reason}` : `图片保存失败 - ${reason}`, 2);
      return place;
    }
  }
  Toast.success(count > 1 ? `已保存 ${count} 张图片到相册` : '已保存到相册');
  return 0;
};
