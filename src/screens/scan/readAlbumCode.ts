import { Toast } from '../../components/overlay/Toast';
import { pickPicture } from '../../platform/photos';
import { decode } from '../../utils/image/decode';
import { toDataUri } from '../../utils/image/imageMime';
import { uploadImageFile } from '../../utils/image/uploadImage';

/** The text of the code in a picture of the album; undefined, after an error message, if there is none. */
export const readAlbumCode = async (): Promise<string | undefined> => {
  let failure = '图片读取失败';
  Toast.loading('识别二维码中', 10);
  try {
    const picture = await pickPicture();
    if (!picture) {
      Toast.hide();
      return undefined;
    }
    const stored = await uploadImageFile(toDataUri(picture.base64, picture.uri));
    if (!stored?.path) {
      Toast.fail('获取图片失败');
      return undefined;
    }
    failure = '无法二维码解析';
    const code = await decode(stored.path);
    Toast.hide();
    return code;
  } catch (error) {
    console.log('相册二维码读取失败', error);
    Toast.info(failure, 1);
    return undefined;
  }
};
