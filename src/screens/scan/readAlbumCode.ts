import { Toast } from '../../components/overlay/Toast';
import { pickPicture } from '../../platform/photos';
import { decodeQrCode } from '../../platform/qrcode';
import { uploadImageFile } from '../../utils/image/uploadImage';

/** The text of the code in a picture of the album; nothing when there is none, which the user has been told. */
export const readAlbumCode = async (): Promise<string | undefined> => {
  let failure = '图片读取失败';
  Toast.loading('识别二维码中', 10);
  try {
    const picture = await pickPicture();
    const address = picture && (await uploadImageFile(`data:${picture.mimeType};base64,${picture.base64}`))?.path;
    if (picture && !address) {
      Toast.fail('获取图片失败');
      return undefined;
    }
    failure = '无法二维码解析';
    const code = address && (await decodeQrCode(address));
    Toast.hide();
    return code;
  } catch (error) {
    const hasLeft = /cancel/i.test(String((error as Error | undefined)?.message));
    if (hasLeft) Toast.hide();
    else Toast.info(failure, 1);
    return undefined;
  }
};
