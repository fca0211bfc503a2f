import { Toast } from '../../../components/overlay/Toast';
import { album } from '../../../platform/album';
import type { CaptureHandle } from '../../../platform/capture';
import { friendlyTipsForError } from '../../../utils/common/friendlyTipsForError';
import { getSaveErrorReason } from '../../../utils/image/savePictures';
import { requsetPermissionForStorage } from '../../../utils/permissions/applyForPermission';

/** Puts a picture of the whole sheet into the phone's album. */
export const exportBills = async (sheet: CaptureHandle | null): Promise<void> => {
  if (!sheet) return;
  if (!(await requsetPermissionForStorage())) return Toast.fail('无写入权限，保存失败');
  Toast.loading('保存中');
  try {
    await album.addAndDelete(await sheet.capture({ quality: 1 }));
    Toast.success('已保存到相册');
  } catch (error) {
    Toast.fail(`图片保存失败 - ${getSaveErrorReason(error) || friendlyTipsForError(error, '请重试')}`, 2);
  }
};
