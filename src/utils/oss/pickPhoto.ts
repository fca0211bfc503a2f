import { pickPicture, takePicture, type PickedPicture } from '../../platform/photos';
import { toastFailure } from '../common/toastFailure';
import { behindAlbum } from '../image/behindAlbum';
import { applyForPhoto } from '../permissions/applyForPermission';

export type PhotoSource = 'album' | 'camera';

/** Lets the user take or choose one picture. Undefined when they refuse the permission or cancel. */
export const pickPhoto = async (source: PhotoSource): Promise<PickedPicture | undefined> => {
  try {
    if (source === 'album') return await behindAlbum('读取图片中', pickPicture);
    return (await applyForPhoto()) ? await takePicture() : undefined;
  } catch (error) {
    console.log('未取得照片', error);
    toastFailure(error, '获取图片失败');
    return undefined;
  }
};
