import { Toast } from '@/components/overlay/Toast';
import { pickPicture } from '@/platform/photos';
import { friendlyTipsForError } from '@/utils/common/friendlyTipsForError';
import { discardCopy } from '@/platform/photos/discardCopy';
import { decode } from '@/utils/image/decode';

/**
 * The text of the code in a picture of the album; undefined, after an error message, if there is none. The picture may
 * show anything, so it is read on the phone and sent nowhere.
 */
export const readAlbumCode = async (): Promise<string | undefined> => {
  let failure = '图片读取失败';
  Toast.loading('识别二维码中', 10);
  try {
    const picture = await pickPicture();
    if (!picture) {
      Toast.hide();
      return undefined;
    }
    failure = '无法二维码解析';
    const code = await decode(picture.uri).finally(() => discardCopy(picture.uri));
    Toast.hide();
    return code;
  } catch (error) {
    console.log('相册二维码读取失败', error);
    Toast.info(friendlyTipsForError(error, failure), 1);
    return undefined;
  }
};
